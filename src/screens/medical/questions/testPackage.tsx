import { StyleSheet } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { StepSlider } from '#/components/elements/fields/StepSlider';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Row } from '#/components/elements/layout/Row';
import { Pager } from '#/components/elements/lists/Pager';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import type { KeyedLabel, OptionValue, StiTestPackage } from '#/records/medical';
import { PaymentLogo } from '../controls/PaymentLogo';
import { Hint } from '../controls/texts';
import type { Question } from './Question';

const DEFAULT_INDEX = 1;

type TagsProps = { tags?: KeyedLabel[]; isIncluded?: (key: string) => boolean };

const Tags = ({ tags, isIncluded = () => true }: TagsProps) => (
  <Row.C style={styles.tags}>
    {tags?.map(({ key, label }) => (
      <Text
        key={key}
        variant="small"
        weight="semiBold"
        aria-hidden={!isIncluded(key)}
        style={[styles.tag, !isIncluded(key) && styles.excluded]}
        text={label}
      />
    ))}
  </Row.C>
);

const PackageCard = ({ offer, tests }: { offer: StiTestPackage; tests?: KeyedLabel[] }) => (
  <Card containerStyle={styles.card}>
    <Text variant="subheading" textAlign="center" text={offer.label} />
    <Text role="none" variant="title" textAlign="center" text={`$${offer.price}`} />
    {offer.description ? (
      <Row.C>
        <Text
          variant="small"
          color={color.textSecondary}
          textAlign="center"
          isAutoWrap
          text={offer.description}
        />
        <PaymentLogo uri={offer.paymentLogo} />
      </Row.C>
    ) : null}
    <Hint text="includes:" />
    <Tags tags={tests} isIncluded={(key) => offer.includes?.includes(key) ?? false} />
    <Divider />
    <Tags tags={offer.extended} />
  </Card>
);

type Form = { productIndex: number; productId?: OptionValue };

const packageAt = (packages: StiTestPackage[], index: number): Form => ({
  productIndex: index,
  productId: packages[index]?.productId,
});

/** An STI test package, selected with a slider or by swiping. */
export const testPackage: Question<Form> = {
  isFooterPinned: true,
  initial({ entry: { data = [] }, stored }) {
    const index = typeof stored.productIndex === 'number' ? stored.productIndex : DEFAULT_INDEX;
    return packageAt(data, data[index] ? index : 0);
  },
  isComplete: ({ productId }) => productId !== undefined,
  Body: ({ entry: { data = [], defineInclude }, form, change }) => (
    <>
      <Col>
        <Hint text="(Swipe to change package)" />
        <StepSlider
          label="Test package"
          maximum={data.length - 1}
          value={form.productIndex}
          onChange={(index) => change(packageAt(data, index))}
        />
        <Row.LR>
          <Text variant="small" maxFontSizeMultiplier={1.6} text={'Least\ncomprehensive'} />
          <Text
            variant="small"
            maxFontSizeMultiplier={1.6}
            textAlign="right"
            text={'Most\ncomprehensive'}
          />
        </Row.LR>
      </Col>
      <Pager
        variant="cards"
        label="Test packages"
        pageShare={0.88}
        index={form.productIndex}
        onIndexChange={(index) => change(packageAt(data, index))}
        pages={data.map((offer) => (
          <PackageCard key={offer.productId} offer={offer} tests={defineInclude} />
        ))}
      />
    </>
  ),
};

const styles = StyleSheet.create({
  card: { flexGrow: 1, gap: spacing[2] },
  tags: { flexWrap: 'wrap', gap: spacing[1] },
  tag: {
    overflow: 'hidden',
    paddingHorizontal: spacing[3],
    paddingVertical: spacing[1],
    borderRadius: 12,
    backgroundColor: color.unSelected,
  },
  excluded: { opacity: 0.1 },
});
