import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import {
  Keyboard,
  ScrollView,
  type ScrollViewInstance,
  type ScrollViewProps,
  TextInput,
} from 'react-native';

/** iOS leaves a focused field behind the keyboard that it opens, so scroll by the hidden part. */
function revealFocusedField(area: ScrollViewInstance | null) {
  const view = area?.getNativeScrollRef();
  const field = TextInput.State.currentlyFocusedInput();
  if (!view || !field || !view.contains(field)) return;
  const visible = view.getBoundingClientRect();
  const { top, bottom } = field.getBoundingClientRect();
  const hidden = Math.min(bottom - visible.bottom, top - visible.top);
  if (hidden > 0) area?.scrollTo({ y: view.scrollTop + hidden });
}

export function ScrollArea({ ref, ...props }: ScrollViewProps & { ref?: Ref<ScrollViewInstance> }) {
  const area = useRef<ScrollViewInstance>(null);
  useImperativeHandle<ScrollViewInstance | null, ScrollViewInstance | null>(
    ref,
    () => area.current,
    [],
  );

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidShow', () =>
      revealFocusedField(area.current),
    );
    return () => subscription.remove();
  }, []);

  return <ScrollView {...props} ref={area} />;
}
