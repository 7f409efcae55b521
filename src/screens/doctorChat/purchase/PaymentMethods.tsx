import { Image, StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { cardRadius, color, palette, spacing } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { useAppSelector } from '#/store';
import { fetchPaymentMethod, getListPaymentMethod } from '#/store/entities/doctorChats/payments';

type Props = { selectedKey: string | undefined; onSelect: (key: string) => void };

export function PaymentMethods({ selectedKey, onSelect }: Props) {
  const methods = useAppSelector(getListPaymentMethod);
  const fetch = useFetch(fetchPaymentMethod, {});
  if (!methods) {
    return <FetchStatus fetch={fetch} failedText="We couldn't load the payment methods." />;
  }
  return (
    <Col role="radiogroup" aria-label="Payment method">
      {methods.map(({ key, name, iconUrl }) => (
        <Touchable
          key={key}
          role="radio"
          aria-checked={key === selectedKey}
          onPress={() => onSelect(key)}
          style={[styles.method, key === selectedKey && styles.selected]}
        >
          <Image source={{ uri: iconUrl }} resizeMode="contain" style={styles.icon} />
          <Text weight={500} style={styles.name} text={name} />
          {key === selectedKey && <Icon name="radio-button-on" size={22} />}
        </Touchable>
      ))}
    </Col>
  );
}

const styles = StyleSheet.create({
  method: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[4],
    marginBottom: spacing[3],
    padding: spacing[4],
    borderWidth: 1,
    borderColor: color.unSelected,
    borderRadius: cardRadius,
    backgroundColor: palette.white,
  },
  selected: { borderColor: color.primary },
  icon: { width: 30, height: 30 },
  name: { flex: 1 },
});
