import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { Row } from '#/components/elements/layout/Row';
import { TryAgain } from '#/components/elements/status/TryAgain';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useRequestState } from '#/hooks/useRequestState';
import { trackSimpleEvent } from '#/platform/marketing';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchMessageBalance,
  selectMessageBalance,
} from '#/store/entities/doctorChats/messageBalance';
import { buyMoreMessages } from '../actions';
import { countOf, expiryLine } from './expiryLine';

function onPressBuyMore() {
  buyMoreMessages();
  trackSimpleEvent('User_DC Buy More_Clicked');
}

export function BalanceCard() {
  const dispatch = useAppDispatch();
  const balance = useAppSelector(selectMessageBalance);
  const { loading } = useRequestState(fetchMessageBalance);
  const expiry = expiryLine(balance);

  return (
    <Card pa={5}>
      <Text role="heading" weight="bold" text="Message Balance" />
      {balance.messageBalance === undefined && loading === false ? (
        <TryAgain
          text="Your balance could not be loaded."
          onPress={() => dispatch(fetchMessageBalance())}
        />
      ) : (
        <Row.LR mt={1} style={styles.row}>
          <Text
            variant="subtitle"
            color={color.textLighter}
            text={countOf(balance.messageBalance ?? 0, 'message')}
          />
          <Button
            title="Buy more"
            fontSize={13}
            buttonStyle={styles.buy}
            onPress={onPressBuyMore}
          />
        </Row.LR>
      )}
      {expiry && <Text variant="small" color={color.textSecondary} text={expiry} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap' },
  buy: { minHeight: 40, borderRadius: 20, backgroundColor: color.primaryBackground },
});
