import { StyleSheet } from 'react-native';
import { ChoiceCard } from '#/components/elements/cards/ChoiceCard';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Pager } from '#/components/elements/lists/Pager';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import type {
  MedicalQuestionnaire,
  MedicalQuestionnaireItem,
  MedicationPack,
  OptionValue,
} from '#/records/medical';
import { PaymentLogo } from '../controls/PaymentLogo';
import { Hint } from '../controls/texts';
import type { Offer } from './catalogue';
import type { BodyProps, Question } from './Question';

const FREE_DELIVERY_KEY = 'free';
const STANDARD_DELIVERY_KEY = 'standard';

type PackProps = { pack: MedicationPack; entry: MedicalQuestionnaireItem };

const Pack = ({ pack, entry, unit = '$' }: PackProps & { unit?: string }) => (
  <>
    <Text weight="bold" textAlign="center" text={pack.title} />
    <Text variant="small">
      <Text role="none" variant="heading" text={`${unit}${pack.pricePerPack}`} /> / pack
    </Text>
    <Icon type="image" name={pack.icon} size={pack.icon.endsWith('-1-pack') ? 45 : 55} />
    <Hint text="total price:" />
    <Text weight="bold" text={`${unit}${pack.totalPrice}`} />
    <Hint text={pack.description} />
    {pack.description ? <PaymentLogo uri={entry.paymentLogo} /> : null}
  </>
);

function DeliveryTerms({ pack: { deliveryInfoKey, deliveryDescription }, entry }: PackProps) {
  const isFree = deliveryInfoKey === FREE_DELIVERY_KEY;
  if (!isFree && deliveryInfoKey !== STANDARD_DELIVERY_KEY) return null;
  const terms = entry.deliveryInfo?.find(({ key }) => key === deliveryInfoKey)?.value;
  return (
    <Col.C style={styles.terms}>
      {isFree ? (
        <Text weight="semiBold" color={color.textLighter} style={styles.badge} text={terms} />
      ) : (
        <Hint text={terms} />
      )}
      <Hint text={deliveryDescription} />
    </Col.C>
  );
}

type Form = { productId: OptionValue };
type Props = { offerOf: (record: MedicalQuestionnaire) => Offer | undefined };

function Packs({ offerOf, entry, record, form, change }: BodyProps<Form> & Props) {
  const { name, product } = offerOf(record) ?? {};
  const packs = product?.packSize ?? [];
  const index = packs.findIndex(({ productId }) => productId === form.productId);
  const current = packs[index];
  return (
    <>
      <Text
        role="heading"
        variant="heading"
        color={color.textLighter}
        textAlign="center"
        text={name}
      />
      <Pager
        variant="cards"
        label="Packs"
        pageShare={0.5}
        index={Math.max(index, 0)}
        onIndexChange={(swiped) => change({ productId: packs[swiped]?.productId })}
        pages={packs.map((pack) => (
          <ChoiceCard
            key={pack.productId}
            isSelected={pack === current}
            onPress={() => change({ productId: pack.productId })}
            style={current && pack !== current && styles.faded}
          >
            <Pack pack={pack} entry={entry} unit={product?.unit} />
          </ChoiceCard>
        ))}
      />
      {current && <DeliveryTerms pack={current} entry={entry} />}
    </>
  );
}

/** A pack of the product that `offerOf` finds in the earlier answers. */
export const choosePackage = (offerOf: Props['offerOf']): Question<Form, Props> => ({
  isFooterPinned: true,
  icon: (_, { record }) =>
    offerOf(record)?.product.packSize?.some(({ icon }) => icon.includes('patch'))
      ? 'patch-top-icon'
      : undefined,
  initial({ record, stored }) {
    const offer = offerOf(record);
    const packs = offer?.product.packSize ?? [];
    const earlierId = offer?.lastPackId ?? stored.productId;
    const pack =
      packs.find(({ productId }) => productId === earlierId) ??
      packs.find(({ isDefault }) => isDefault);
    return { productId: pack?.productId ?? '' };
  },
  isComplete: ({ productId }) => productId !== '',
  Body: Packs,
  props: { offerOf },
});

const styles = StyleSheet.create({
  faded: { opacity: 0.3 },
  terms: { gap: spacing[2] },
  badge: {
    overflow: 'hidden',
    paddingHorizontal: spacing[5],
    paddingVertical: spacing[2],
    borderRadius: 18,
    backgroundColor: color.unSelected,
  },
});
