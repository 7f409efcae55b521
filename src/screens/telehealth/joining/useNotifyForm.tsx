import { EmailField } from '#/components/elements/fields/EmailField';
import { useRequestState } from '#/hooks/useRequestState';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import type { JoinAnswers } from '#/records/telehealth';
import { rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  addUserTeleheatlthMisc,
  selectUserTelehealths,
} from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { EMAIL_RULES } from '#/utils/validation';

type Options = { defaults?: JoinAnswers; onSuccess: (isPageOpen: boolean) => void };

/** The e-mail field of the pages that turn a user away, and its "Notify Me" request. */
export function useNotifyForm({ defaults, onSuccess }: Options) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const { postData } = useAppSelector(selectUserTelehealths);
  const { loading } = useRequestState(addUserTeleheatlthMisc);
  const { inputs, fieldOf, check } = useValidatedForm(
    { email: user.email },
    { email: EMAIL_RULES },
  );
  const { email } = inputs;

  async function submit() {
    if (!check()) return;
    const isPageOpen = rememberPage();
    const data = { ...defaults, ...postData, email, isChecked: true };
    const result = await dispatch(addUserTeleheatlthMisc({ data }));
    if (requestOK(result, addUserTeleheatlthMisc)) onSuccess(isPageOpen());
  }

  const field = <EmailField placeholder="Insert your email" {...fieldOf('email')} />;
  return { field, email, loading, submit };
}
