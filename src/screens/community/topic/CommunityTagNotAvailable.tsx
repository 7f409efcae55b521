import { Button } from '#/components/elements/buttons/Button';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { EmailField } from '#/components/elements/fields/EmailField';
import { Icon } from '#/components/elements/icons/Icon';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import { useParams } from '#/hooks/useParams';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { goBack, rememberPage } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { communityTagNotifyMe } from '#/store/entities/community/tags';
import { requestOK } from '#/store/results';
import { EMAIL_RULES } from '#/utils/validation';

/** Takes her address for a product that is not offered in her country. */
export function CommunityTagNotAvailable() {
  const dispatch = useAppDispatch();
  const { productKey = '', country = '' } = useParams<'SCREEN_COMMUNITY_TAG_NOT_AVAILABLE'>() ?? {};
  const { addMessage } = useNotification();
  const { isBusy, run } = useBusy();
  const { inputs, fieldOf, check } = useValidatedForm({ email: '' }, { email: EMAIL_RULES });
  const { email } = inputs;

  async function submit() {
    if (!check()) return;
    const isPageOpen = rememberPage();
    const data = { email, country, productKey };
    if (!requestOK(await dispatch(communityTagNotifyMe({ data })), communityTagNotifyMe)) return;
    if (isPageOpen()) goBack();
    addMessage('Success', { type: 'success' });
  }

  return (
    <LandscapePage
      unsafe={false}
      footer={
        <Button title="Notify Me" disabled={!email} loading={isBusy} onPress={() => run(submit)} />
      }
    >
      <CloseRow mt={5} onPress={goBack} />
      <Row.C my={6}>
        <Icon type="image" name="not-available-doctor-chat" size={170} />
      </Row.C>
      <Text variant="title" textAlign="center" text="Oops!" />
      <Text textAlign="center" mt={3} mb={7}>
        Submit your email and we will inform you when this telehealth service or wellness product is
        available in your region
      </Text>
      <EmailField label="Email address" placeholder="Insert your email" {...fieldOf('email')} />
    </LandscapePage>
  );
}
