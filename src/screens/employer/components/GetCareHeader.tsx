import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { NotificationBell, ProfileButton } from '#/components/shared/HeaderButtons';
import { color, palette, spacing } from '#/constants/theme';

const SEARCH_HEIGHT = 48;

type GetCareHeaderProps = {
  title: string;
  description: string;
  search: ComponentProps<typeof SearchBar>;
  /** Makes the search box a button that leads to a search page. */
  onPressSearchBox?: () => void;
};

/** The header of the Get Care and Insights tabs, with a search box across its lower edge. */
export function GetCareHeader({
  title,
  description,
  search,
  onPressSearchBox,
}: GetCareHeaderProps) {
  const fontScale = useFontScale(1.4);
  const { top } = useSafeAreaInsets();
  return (
    <Col px="screen" style={{ paddingTop: top }}>
      <View style={styles.background} />
      <Row.LR pt={5}>
        <Text
          variant="title"
          color={color.textLighter}
          maxFontSizeMultiplier={1.5}
          style={styles.fill}
          text={title}
        />
        <NotificationBell />
        <ProfileButton />
      </Row.LR>
      <Text
        mb={5}
        color={color.textSecondary}
        style={{ width: `${70 * fontScale}%` }}
        text={description}
      />
      {onPressSearchBox ? (
        <Touchable onPress={onPressSearchBox} style={styles.searchButton}>
          <Text
            numberOfLines={1}
            color={color.textSecondary}
            style={styles.fill}
            text={search.placeholder}
          />
          <Icon type="image" name="search" />
        </Touchable>
      ) : (
        <SearchBar {...search} />
      )}
    </Col>
  );
}

const styles = StyleSheet.create({
  background: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    bottom: SEARCH_HEIGHT / 2,
    backgroundColor: palette.white,
  },
  fill: { flex: 1 },
  searchButton: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: SEARCH_HEIGHT,
    paddingHorizontal: spacing[6],
    borderWidth: 1,
    borderRadius: SEARCH_HEIGHT / 2,
    borderColor: color.shadow,
    backgroundColor: palette.white,
  },
});
