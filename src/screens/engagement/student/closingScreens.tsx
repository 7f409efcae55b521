import { Button } from '#/components/elements/buttons/Button';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Divider } from '#/components/elements/layout/Divider';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Row } from '#/components/elements/layout/Row';
import { Screen } from '#/components/elements/layout/Screen';
import { Text } from '#/components/elements/text/Text';
import { WebView } from '#/components/shared/webView/WebView';
import { palette } from '#/constants/theme';
import { useAppDispatch } from '#/store';
import { appConfig } from '#/store/config';
import { leaveProgramme } from './campaign';

const REGISTRATION_URL = `${appConfig.mainWebUrl}/students-at-nolu?isWebview=true`;

export function StudentAdsWebviewScreen() {
  const dispatch = useAppDispatch();
  return (
    <Screen backgroundColor={palette.white}>
      <Row.L pa={3}>
        <HeaderBackIcon onPress={() => dispatch(leaveProgramme())} />
      </Row.L>
      <WebView sourceUri={REGISTRATION_URL} />
    </Screen>
  );
}

export function StudentAdsThankYouScreen() {
  const dispatch = useAppDispatch();
  return (
    <LandscapePage unsafe={false} py={11}>
      <Text variant="title" textAlign="center" mt={11} text="Thank you for letting us know" />
      <Text variant="subheading" weight="normal" textAlign="center" mt={6}>
        Stay tuned for occasional promotions on Wellness products for non-students!
      </Text>
      <Divider my={7} />
      <Button title="Go back to home" onPress={() => dispatch(leaveProgramme())} />
    </LandscapePage>
  );
}
