import { useWindowDimensions } from 'react-native';
import { Image } from '#/components/elements/pictures/Image';
import { PRODUCT_PICTURES, type ProductPicture } from '#/constants/telehealth';
import { MEDIA_FILE_BASE_URL } from '#/store/media';

export const TELEHEALTH_TOP_IMG_RATIO = 0.875;

export const productImageUrl = (name: ProductPicture) =>
  `${MEDIA_FILE_BASE_URL}/telehealth/${PRODUCT_PICTURES[name]}.png`;

type Props = { imgName?: ProductPicture; ratio?: number };

/** The picture at the top of a product page. */
export function TelehealthImage({
  imgName = 'related-product-bc-pills',
  ratio = TELEHEALTH_TOP_IMG_RATIO,
}: Props) {
  const { width } = useWindowDimensions();
  const height = Math.round(width * ratio);
  return (
    <Image
      source={{ uri: productImageUrl(imgName) }}
      resizeMode="cover"
      style={{ width, height }}
    />
  );
}
