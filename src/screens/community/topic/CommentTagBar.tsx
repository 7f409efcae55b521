import { ScrollView, StyleSheet } from 'react-native';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { ALLOWED_COUNTRY_LIST } from '#/constants/countries';
import { spacing } from '#/constants/theme';
import { trackEvent } from '#/platform/analytics';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { MENTION_KINDS, type MentionKind } from './draft';

const WITH_PRODUCTS: MentionKind[] = ['Mention', 'Product', 'Doctor', 'Group'];
const WITHOUT_PRODUCTS = WITH_PRODUCTS.filter((kind) => kind !== 'Product');

type CommentTagBarProps = {
  activeKind: MentionKind | undefined;
  onChange: (kind: MentionKind | undefined) => void;
};

/** Selects the kind of mention to add; the app's texts call them tags. */
export function CommentTagBar({ activeKind, onChange }: CommentTagBarProps) {
  const { country = '' } = useAppSelector(getCurrentUser);
  const kinds = ALLOWED_COUNTRY_LIST.includes(country) ? WITH_PRODUCTS : WITHOUT_PRODUCTS;

  function toggle(kind: MentionKind) {
    trackEvent('community_tag', { tag: kind });
    onChange(kind === activeKind ? undefined : kind);
  }

  return (
    <Row.L pl="screen">
      <Text variant="small" weight={500} text="Tags: " style={styles.label} />
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.kinds}
      >
        {kinds.map((kind) => {
          const { icon } = MENTION_KINDS[kind];
          const isOn = kind === activeKind;
          return (
            <ToggleButton
              key={kind}
              size="normal"
              title={kind}
              selected={isOn}
              hitSlop={6}
              icon={<Icon type="image" name={isOn ? `${icon}-plus` : icon} size={15} />}
              buttonStyle={styles.kind}
              onPress={() => toggle(kind)}
            />
          );
        })}
      </ScrollView>
    </Row.L>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 0 },
  kinds: { gap: spacing[1], paddingLeft: spacing[1], paddingRight: spacing[5] },
  kind: { minHeight: 32, paddingHorizontal: 6, paddingVertical: 0 },
});
