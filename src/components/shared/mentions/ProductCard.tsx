import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Loading } from '#/components/elements/status/Loading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { color, palette, spacing } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchCommunityProductsForListComment,
  selectCommunityProductById,
} from '#/store/entities/community/products';
import { getCardDestination } from './productDestination';
import { useOpenProduct } from './useOpenProduct';

type ProductCardProps = { productKey: string; isDoctorChat?: boolean; disabled?: boolean };

export function ProductCard({ productKey, isDoctorChat, disabled }: ProductCardProps) {
  const dispatch = useAppDispatch();
  const product = useAppSelector((state) => selectCommunityProductById(state, productKey));
  const { loading = true, error } = useRequestState(fetchCommunityProductsForListComment);
  // Until the list has arrived, a missing product is not an unavailable one.
  const isPending = !product && loading;
  const lineCount = Math.round(useFontScale(2));
  const openProduct = useOpenProduct(getCardDestination);

  if (!product && error) {
    return (
      <StatusNote
        text="We couldn't load this product."
        onRetry={() => dispatch(fetchCommunityProductsForListComment())}
      />
    );
  }

  return (
    <Touchable
      role="link"
      aria-label={product?.name ?? 'Product'}
      disabled={disabled || isPending}
      onPress={() => openProduct(product)}
      style={[styles.card, isDoctorChat && styles.chatCard]}
    >
      <View style={styles.circle}>
        {isPending ? (
          <Loading style={styles.spinner} />
        ) : (
          <Icon type="image" name={product?.icon ?? 'generic-icon'} size={26} />
        )}
      </View>
      <View style={styles.texts}>
        <Text weight={600} text={product?.name} />
        <Text
          variant={isDoctorChat ? 'mini' : 'small'}
          numberOfLines={lineCount}
          text={product?.shortDescription}
        />
      </View>
      <Icon type="image" name="nolu" size={15} containerStyle={styles.logo} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[3],
    minHeight: 66,
    marginTop: spacing[2],
    padding: spacing[3],
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.innerBorder,
    backgroundColor: color.secondaryBackground,
  },
  chatCard: { minHeight: 85 },
  circle: { padding: 9, borderRadius: 22, backgroundColor: palette.white },
  spinner: { width: 26, height: 26 },
  texts: { flex: 1, paddingLeft: spacing[3], borderLeftWidth: 1, borderColor: palette.innerBorder },
  logo: { alignSelf: 'flex-start' },
});
