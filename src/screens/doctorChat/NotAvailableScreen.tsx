import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { HeaderBackIcon } from '#/components/elements/buttons/HeaderBackIcon';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { PHILIPPINES_COUNTRY_CODE } from '#/constants/countries';
import { countryName } from '#/constants/countryOptions';
import { color, screenPadding } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import { customerCareEmail } from '#/platform/buildKeys';
import { headerHeight } from '#/platform/device';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  doctorChatNotifyMe,
  fetchCommonDoctorChatCountry,
  getIsDoctorChatOffered,
} from '#/store/entities/doctorChats/doctorChats';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { ChangeCountryLink } from './ChangeCountryLink';

const PAUSED_TEXTS = [
  "We're temporarily pausing our services while we work on some things to serve you better.",
  `Stay tuned for further updates! If you have any questions in the meantime, feel free to reach out to us at ${customerCareEmail}`,
];
const NOTIFY_TEXT =
  "Click the button below if you'd like this service in your region. This helps us gauge demand and plan our service coverage. We’ll notify you as well when this service becomes available to your region";

function CheckingCountry() {
  // The request at sign-in may have failed.
  const fetch = useFetch(fetchCommonDoctorChatCountry, {});
  return (
    <Page unsafe={false}>
      <FetchStatus fetch={fetch} failedText="We couldn't load doctor chat." />
    </Page>
  );
}

/** The tab bar is hidden here. */
function NotAvailable() {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const { country } = useAppSelector(getCurrentUser);
  const { loading } = useRequestState(doctorChatNotifyMe);
  const label = countryName(country);
  const texts = [...(country === PHILIPPINES_COUNTRY_CODE ? PAUSED_TEXTS : []), NOTIFY_TEXT];

  async function onPressNotifyMe() {
    const isPageOpen = rememberPage();
    const result = await dispatch(doctorChatNotifyMe({ data: { country } }));
    if (!requestOK(result, doctorChatNotifyMe)) return;
    addMessage('Success', { type: 'success' });
    if (isPageOpen()) navigate('STACK_HOME');
  }

  return (
    <LandscapePage
      unsafe={false}
      footer={
        <>
          <Button title="Notify Me" mt={6} loading={loading} onPress={onPressNotifyMe} />
          <ChangeCountryLink />
        </>
      }
    >
      <Row.L style={styles.header}>
        <HeaderBackIcon onPress={() => navigate('STACK_HOME')} />
      </Row.L>
      <Col.C>
        <Icon type="image" name="not-available-doctor-chat" size={170} />
        <Text variant="title" textAlign="center" mt={5}>
          {'This service is\nunavailable in your region'}
        </Text>
        {label && <Text variant="subheading" color={color.textLighter} mt={2} text={label} />}
        {texts.map((text) => (
          <CenterText key={text} color={color.textSecondary} mt={5} text={text} />
        ))}
      </Col.C>
    </LandscapePage>
  );
}

/** The Dr Chat tab until her country is known to have the service. */
export function NotAvailableScreen() {
  const isOffered = useAppSelector(getIsDoctorChatOffered);
  return isOffered === undefined ? <CheckingCountry /> : <NotAvailable />;
}

const styles = StyleSheet.create({ header: { height: headerHeight, marginLeft: -screenPadding } });
