import { Divider } from '#/components/elements/layout/Divider';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text, type TextVariant } from '#/components/elements/text/Text';
import { TextLink } from '#/components/elements/text/TextLink';
import { Sample, Section } from './Section';

const VARIANTS: TextVariant[] = [
  'titleX',
  'title',
  'subtitle',
  'medicalQtnHeader',
  'heading',
  'subheading',
  'default',
  'fieldLabel',
  'small',
  'mini',
];

export const TextSection = () => (
  <Section title="Text">
    {VARIANTS.map((variant) => (
      <Sample key={variant} name={variant}>
        <Text variant={variant}>You are protected today</Text>
      </Sample>
    ))}
    <Sample name="CenterText">
      <CenterText>When did your last period start? A day or two more or less is fine.</CenterText>
    </Sample>
    <Sample name="TextLink">
      <Text>
        {'By going on you agree to our '}
        <TextLink text="Terms of Use" onPress={() => undefined} />
      </Text>
    </Sample>
    <Sample name="Divider">
      <Divider my={2} />
      <Divider text="or" />
    </Sample>
  </Section>
);
