import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Landscape } from '#/components/elements/pictures/Landscape';
import { Text } from '#/components/elements/text/Text';
import { network } from '#/platform/network';
import type { NetworkState } from '#/platform/network.types';
import { attempt } from '#/store/attempt';
import { StartPage } from './StartPage';
import { StartupSpinner } from './StartupSpinner';

const TIPS = ['Check your modem and router', 'Reconnect to Wi-Fi'];

/** Shown while there is no connection; shows a spinner until that is confirmed. */
export function NoInternetScreen() {
  const [{ isConnected }, setState] = useState<Partial<NetworkState>>({});
  const [isChecking, setIsChecking] = useState(false);

  useEffect(() => network.subscribe(setState), []);

  if (isConnected !== false) return <StartupSpinner />;

  const retry = async () => {
    setIsChecking(true);
    await attempt('checking the connection', network.fetchState);
    setIsChecking(false);
  };

  return (
    <StartPage>
      <Landscape />
      <Icon type="image" name="wifi-off" size={100} />
      <Text variant="subtitle" textAlign="center" mt={5}>
        No Internet Connection
      </Text>
      <Text textAlign="center" mt={2}>
        Try these steps to get back online:
      </Text>
      <Col mt={5}>
        {TIPS.map((tip) => (
          <Row.L key={tip} style={styles.tip}>
            <Icon type="image" name="checked-circle" size={20} />
            <Text>{tip}</Text>
          </Row.L>
        ))}
      </Col>
      <Button
        title="Try Again"
        variant="primary"
        mt={7}
        loading={isChecking}
        onPress={retry}
        buttonStyle={styles.button}
      />
    </StartPage>
  );
}

const styles = StyleSheet.create({
  tip: { gap: 8, marginBottom: 8 },
  button: { minWidth: 160 },
});
