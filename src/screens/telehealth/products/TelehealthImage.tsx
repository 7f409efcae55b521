import { useWindowDimensions } from 'react-native';
import { Image } from '#/components/elements/pictures/Image';
import { MEDIA_FILE_BASE_URL } from '#/store/media';

export const TELEHEALTH_TOP_IMG_RATIO = 0.875;

const picture = (file: string) => ({ uri: `${MEDIA_FILE_BASE_URL}/telehealth/${file}.png` });

export const PRODUCT_IMAGES: Partial<Record<string, { uri: string }>> = {
  'related-product-bc-pills': picture('birth-control-pills-transbg'),
  'related-product-bc-patch': picture('birth-control-patch'),
  'emergency-contraception': picture('emergency-contraception'),
  'sexual-health-teleconsultation': picture('sexual-health-teleconsultation'),
  'sti-test': picture('sti-test'),
  'bc-consult': picture('bc-consult'),
  'acne-consult': picture('acne-consult'),
  'hair-loss-consult': picture('hair-loss-consult'),
  'menstrual-health-consult': picture('menstrual-health-consult'),
  'std-teleconsultation-request': picture('std-teleconsultation-request'),
};

type Props = { imgName?: string; ratio?: number };

/** The picture at the top of a product page. */
export function TelehealthImage({
  imgName = 'related-product-bc-pills',
  ratio = TELEHEALTH_TOP_IMG_RATIO,
}: Props) {
  const { width } = useWindowDimensions();
  const height = Math.round(width * ratio);
  return <Image source={PRODUCT_IMAGES[imgName]} resizeMode="cover" style={{ width, height }} />;
}
