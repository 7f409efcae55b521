import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Landscape } from '#/components/elements/pictures/Landscape';
import { Text } from '#/components/elements/text/Text';
import { isIos } from '#/platform/device';
import { appConfig } from '#/store/config';
import { openLink } from '#/store/openLink';
import { StartPage } from './StartPage';

const storeUrl = isIos ? appConfig.storeUrl.ios : appConfig.storeUrl.android;

/** The only screen of an outdated app. */
export const ForceUpdateScreen = () => (
  <StartPage>
    <Landscape />
    <Icon type="image" name="nolu-logo-v2" width={90} height={40} mb={6} />
    <Text variant="title" textAlign="center" mb={4}>
      We're Better than Ever
    </Text>
    <Text textAlign="center" mb={6}>
      The current version of the application is no longer supported. Please update the app.
    </Text>
    <Button
      title="Update New Version"
      variant="white"
      border
      containerStyle={styles.button}
      onPress={() => openLink(storeUrl, 'Open force update app link err:')}
    />
  </StartPage>
);

const styles = StyleSheet.create({ button: { alignSelf: 'stretch', marginHorizontal: 20 } });
