/*
 * Renders a native select element inside the shared frame. Its options carry positions instead of
 * the items' values, so a change is turned back into an item before the caller hears of it, and
 * the caller's value decides what is shown.
 */
import type { CSSProperties } from 'react';
import { View } from 'react-native';
import { color, componentPadding, fontFaces } from '#/constants/theme';
import { PickerBox } from './PickerBox';
import type { PickerSelectProps } from './PickerSelect';
import { useSpacingStyle } from './useSpacingStyle';

/** The browser's own list: it fits every device, and keys and typed letters find an entry. */
export function PickerSelect<Value extends string | number>({
  label,
  items,
  value,
  onValueChange,
  placeholder = 'Select an item...',
  disabled = false,
  style,
  ...props
}: PickerSelectProps<Value>) {
  const [spacingStyle] = useSpacingStyle(props);
  // Without a match this is -1, the value of the hidden placeholder option, so the placeholder
  // shows.
  const chosen = items.findIndex((item) => item.value === value);

  const choose = (index: number) => {
    // The DOM hands back strings; going through the position returns the item's own value, so a
    // number stays a number.
    const item = items[index];
    if (item) onValueChange(item.value, index);
  };

  return (
    <View style={[style, spacingStyle]}>
      <PickerBox style={disabled && { opacity: 0.6 }}>
        <select
          aria-label={label}
          disabled={disabled}
          value={chosen}
          onChange={(event) => choose(Number(event.target.value))}
          style={{ ...look, color: chosen < 0 ? color.dim : color.text }}
        >
          <option value={-1} disabled hidden>
            {placeholder}
          </option>
          {items.map((item, index) => (
            <option key={item.value} value={index} style={{ color: color.text }}>
              {item.label}
            </option>
          ))}
        </select>
      </PickerBox>
    </View>
  );
}

/**
 * The browser's arrow is switched off because PickerBox draws one. The height of 46 and the
 * frame's two borders of 1 make up its 48.
 */
const look: CSSProperties = {
  appearance: 'none',
  width: '100%',
  minHeight: 46,
  padding: `0 40px 0 ${componentPadding}px`,
  border: 0,
  borderRadius: 8,
  background: 'transparent',
  fontFamily: fontFaces.normal,
  fontSize: 14,
};
