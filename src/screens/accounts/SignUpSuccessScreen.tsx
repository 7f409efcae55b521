import { Button } from '#/components/elements/buttons/Button';
import { Text } from '#/components/elements/text/Text';
import { useParams } from '#/hooks/useParams';
import { resetToSignIn } from '#/routing/navigate';
import { LocalMailHint } from './LocalMailHint';
import { PanelPage } from './PanelPage';

export function SignUpSuccessScreen() {
  const email = useParams<'SCREEN_SIGN_UP_SUCCESS'>()?.email;
  return (
    <PanelPage
      footer={
        <Button
          title="Back to Login"
          variant="primary"
          onPress={() => resetToSignIn({ email, isNormarUser: true })}
        />
      }
    >
      <Text variant="subtitle" weight="bold" textAlign="center" text="Registration Complete" />
      <Text
        mt={5}
        textAlign="center"
        text="We’ve sent a verification link to your registered email address."
      />
      <Text
        mt={4}
        textAlign="center"
        text="Please click on the link to verify your email address in order to gain full access to all site features. "
      />
      <LocalMailHint />
    </PanelPage>
  );
}
