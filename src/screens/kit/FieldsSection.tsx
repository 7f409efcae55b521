import { useState } from 'react';
import { Chip } from '#/components/elements/buttons/Chip';
import { CheckRow } from '#/components/elements/fields/CheckRow';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { Input } from '#/components/elements/fields/Input';
import { Rating } from '#/components/elements/fields/Rating';
import { Switch } from '#/components/elements/fields/Switch';
import { Textarea } from '#/components/elements/fields/Textarea';
import { Row } from '#/components/elements/layout/Row';
import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { Label } from '#/components/elements/text/Label';
import { Text } from '#/components/elements/text/Text';
import { palette } from '#/constants/theme';
import { Sample, Section } from './Section';

const COUNTRIES = [
  { label: 'Singapore', value: 'SG' },
  { label: 'Philippines', value: 'PH' },
];

export function FieldsSection() {
  const [email, setEmail] = useState('mia@example');
  const [country, setCountry] = useState<string>();
  const [isReminding, setIsReminding] = useState(true);
  const [isAgreed, setIsAgreed] = useState(false);
  const [stars, setStars] = useState(3);

  return (
    <Section title="Fields">
      <Sample name="FieldInput">
        <FieldInput placeholder="Preferred name" autoComplete="name" />
        <FieldInput
          label="E-mail"
          value={email}
          onChangeText={setEmail}
          autoComplete="email"
          keyboardType="email-address"
          autoCapitalize="none"
          errorMessage={email.includes('.') ? undefined : 'Email is not a valid email'}
        />
        <FieldInput label="Password" isPassword defaultValue="a long password" />
        <FieldInput
          label="Date of birth"
          value="March 14, 1996"
          editable={false}
          rightIcon={{ name: 'calendar-outline' }}
        />
        <FieldInput label="Country" value="Singapore" disabled renderErrorMessage={false} />
      </Sample>
      <Sample name="Input">
        <Input placeholder="Search a medication" />
      </Sample>
      <Sample name="Textarea">
        <Textarea placeholder="Anything your doctor should know" height={100} />
      </Sample>
      <Sample name="PickerSelect">
        <PickerSelect
          label="Country"
          items={COUNTRIES}
          value={country}
          onValueChange={setCountry}
          placeholder="Select your country"
        />
      </Sample>
      <Sample name="Switch">
        <Row.LR py={2}>
          <Text>Remind me every day</Text>
          <Switch
            aria-label="Remind me every day"
            value={isReminding}
            onValueChange={setIsReminding}
          />
        </Row.LR>
        <Row.LR py={2}>
          <Text>Off, and can't be changed</Text>
          <Switch aria-label="Off, and can't be changed" value={false} disabled />
        </Row.LR>
      </Sample>
      <Sample name="CheckRow">
        <CheckRow
          label="I want to hear of new features"
          isChecked={isAgreed}
          onToggle={() => setIsAgreed(!isAgreed)}
        />
      </Sample>
      <Sample name="Rating">
        <Rating label="Your consultation" value={stars} onChange={setStars} />
      </Sample>
      <Sample name="Label">
        <Row style={{ gap: 16, flexWrap: 'wrap' }}>
          <Label text="Period" variant="annotation" iconProps={{ color: palette.period }} />
          <Label
            text="Predicted"
            variant="annotation"
            iconProps={{
              color: palette.white,
              borderColor: palette.period,
              borderStyle: 'dashed',
              borderWidth: 1,
            }}
          />
          <Label text="Logged" iconProps={{ name: 'checkmark-circle', size: 16 }} />
        </Row>
      </Sample>
      <Sample name="Chip">
        <Row style={{ gap: 8, flexWrap: 'wrap' }}>
          <Chip title="Paracetamol" />
          <Chip title="Ibuprofen" />
        </Row>
      </Sample>
    </Section>
  );
}
