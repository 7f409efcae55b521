import { ScrollView, StyleSheet } from 'react-native';
import { Chip } from '#/components/elements/buttons/Chip';
import { Icon } from '#/components/elements/icons/Icon';
import { getChipDestination } from '#/components/shared/mentions/productDestination';
import { useOpenProduct } from '#/components/shared/mentions/useOpenProduct';
import { color, spacing } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { selectCommunityProductById } from '#/store/entities/community/products';
import type { Mention } from './draft';

function ProductChip({ id, name }: Mention) {
  const product = useAppSelector((state) => selectCommunityProductById(state, id));
  const openProduct = useOpenProduct(getChipDestination);
  return (
    <Chip
      role="link"
      title={name}
      icon={<Icon type="image" name={product?.icon ?? 'generic-icon'} size={18} />}
      buttonStyle={styles.chip}
      onPress={() => product && openProduct(product)}
    />
  );
}

/** The products that a draft mentions. */
export const ProductChips = ({ products }: { products: Mention[] }) =>
  products.length > 0 && (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={styles.box}
      contentContainerStyle={styles.chips}
    >
      {products.map(({ id, name }) => (
        <ProductChip key={id} id={id} name={name} />
      ))}
    </ScrollView>
  );

const styles = StyleSheet.create({
  box: { flexGrow: 0, maxHeight: 100 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing[1], paddingBottom: spacing[2] },
  chip: {
    minHeight: 32,
    paddingVertical: 0,
    borderRadius: 16,
    backgroundColor: color.secondaryBackground,
  },
});
