import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { color as colors } from '#/constants/theme';
import { installedApp } from '#/platform/installedApp';
import { getFullAppVersion } from '#/store/appVersion';
import { appConfig, isProduction } from '#/store/config';

type AppVersionProps = { isDisplayVersion?: boolean; color?: string };

/** The app version; test builds also show their server environment. */
export const AppVersion = ({
  isDisplayVersion = true,
  color = colors.textSecondary,
}: AppVersionProps) => (
  <Col.C>
    {isDisplayVersion && (
      <Text variant="small" color={color} mt={3} text={`App version: ${getFullAppVersion()}`} />
    )}
    {!isProduction && (
      <Text
        weight="bold"
        color={color}
        mt={3}
        text={`Env: ${appConfig.stage}. Build: ${installedApp.buildNumber}`}
      />
    )}
  </Col.C>
);
