import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { Row } from '#/components/elements/layout/Row';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { buyMoreMessages } from '#/components/shared/chat/buyMoreMessages';
import { color } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { useNow } from '#/hooks/useNow';
import { useReturn } from '#/hooks/useReturn';
import { trackSimpleEvent } from '#/platform/marketing';
import { useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import {
  fetchMessageBalance,
  selectMessageBalance,
} from '#/store/entities/doctorChats/messageBalance';
import { getCurrentUser } from '#/store/entities/users/auth';
import { countOf, expiryLine } from './expiryLine';

function onPressBuyMore() {
  buyMoreMessages();
  trackSimpleEvent('User_DC Buy More_Clicked');
}

export function BalanceCard() {
  const balance = useAppSelector(selectMessageBalance);
  const { country } = useAppSelector(getCurrentUser);
  const { isLoading, retry } = useFetch(fetchMessageBalance, country && {}, country);
  // Free messages may have expired meanwhile, or bought ones arrived.
  useReturn(() => inBackground(retry));
  const count = balance.messageBalance;
  const expiry = useNow(() => expiryLine(balance));

  return (
    <Card pa={5}>
      <Text role="heading" weight="bold" text="Message Balance" />
      {count === undefined && !isLoading ? (
        <StatusNote text="We couldn't load your balance." onRetry={retry} />
      ) : (
        <Row.LR mt={1} style={styles.row}>
          <Text
            role="heading"
            variant="subtitle"
            color={color.textLighter}
            text={count === undefined ? '' : countOf(count, 'message')}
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
