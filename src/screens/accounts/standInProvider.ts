import type { SocialPlatform, SocialProvider } from '#/platform/socialSignIn.types';
import { showDialog } from '#/utils/dialogs';

type Choice = 'continue' | 'fail' | 'cancel';

const askUser = (label: string) =>
  new Promise<Choice>((resolve) =>
    showDialog(
      `Stand-in for ${label}`,
      `This copy of Nolu is not connected to ${label}. Continue to sign in with a test account.`,
      [
        { text: 'Cancel', style: 'cancel', onPress: () => resolve('cancel') },
        { text: 'Make it fail', style: 'destructive', onPress: () => resolve('fail') },
        { text: 'Continue', onPress: () => resolve('continue') },
      ],
    ),
  );

/** Plays a provider in local builds. The local server accepts only the tokens that it gets here. */
export const standInProvider = (
  localServer: string,
  provider: SocialPlatform,
  label: string,
): SocialProvider => ({
  async signIn() {
    const choice = await askUser(label);
    if (choice === 'cancel') return undefined;
    if (choice === 'fail') throw new Error('The stand-in was told to fail');

    const response = await fetch(`${localServer}/account/social-token`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ provider }),
    }).catch(() => undefined);
    if (!response?.ok) throw new Error('The stand-in could not issue a token');
    const { token }: { token: string } = await response.json();
    return { token, clientId: 'local' };
  },
});
