import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Input } from '#/components/elements/fields/Input';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import type { CardPayments, CardResult } from '#/platform/cardPayments.types';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { sendRequest } from '#/store/httpClient';
import { eliminateAllSpaces } from '#/utils/text';

const TEST_CARDS = [
  { number: '4242 4242 4242 4242', outcome: 'succeeds', label: 'Succeeds' },
  { number: '4000 0000 0000 0002', outcome: 'declined', label: 'Is declined' },
  { number: '4000 0000 0000 0119', outcome: 'errorAfterCharge', label: 'Error after charge' },
] as const;

const NUMBER_LENGTH = 16;

/** Only the outcome of a test card is kept and sent, never what was typed. */
let outcome: string | undefined;

function TestCardField({ onChange }: { onChange: (isComplete: boolean) => void }) {
  const [number, setNumber] = useState('');
  const digits = eliminateAllSpaces(number);
  const findCard = (typed: string) =>
    TEST_CARDS.find((card) => eliminateAllSpaces(card.number) === eliminateAllSpaces(typed));

  function change(typed: string) {
    setNumber(typed);
    outcome = findCard(typed)?.outcome;
    onChange(outcome !== undefined);
  }

  const isUnknown = digits.length >= NUMBER_LENGTH && !findCard(number);
  return (
    <Col mb={5}>
      <Input
        isBoxed
        label="Test card number"
        inputMode="numeric"
        autoComplete="off"
        maxLength={19}
        value={number}
        onChangeText={change}
        errorMessage={isUnknown ? 'Only the test numbers below work here' : undefined}
      />
      <Text variant="small" color={color.textSecondary} mb={1}>
        This copy of Nolu takes no money. Never type a real card: choose a test number.
      </Text>
      {TEST_CARDS.map((card) => (
        <Touchable key={card.number} onPress={() => change(card.number)} style={styles.card}>
          <Text weight="semiBold" color={color.textLighter} text={card.number} />
          <Text variant="small" color={color.textSecondary} text={card.label} />
        </Touchable>
      ))}
    </Col>
  );
}

async function callProvider(path: string, body: object): Promise<CardResult> {
  const url = DOCTOR_CHATS_ENDPOINT.TEST_CARD_PROVIDER + path;
  try {
    return (await sendRequest<{ data: CardResult }>({ method: 'POST', url, body }))?.data ?? {};
  } catch {
    return { error: { message: 'The payment service could not be reached' } };
  }
}

/** The card service of local builds: the local server plays the provider. */
export const testCardPayments: CardPayments = {
  initialise: () => Promise.resolve(),
  CardField: TestCardField,
  confirmPayment: (clientSecret) => callProvider('/confirm', { clientSecret, outcome }),
  retrievePayment: (clientSecret) => callProvider('/retrieve', { clientSecret }),
};

const styles = StyleSheet.create({
  card: {
    minHeight: 44,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    columnGap: spacing[2],
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color.line,
  },
});
