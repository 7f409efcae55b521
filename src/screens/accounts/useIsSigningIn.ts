import { useRequestState } from '#/hooks/useRequestState';
import { loginByEmailMisc, socialLoginMisc } from '#/store/entities/users/signIn';

/** Whether a sign-in is pending, by e-mail or with a social account. */
export function useIsSigningIn() {
  const byEmail = useRequestState(loginByEmailMisc);
  const bySocial = useRequestState(socialLoginMisc);
  return byEmail.loading || bySocial.loading;
}
