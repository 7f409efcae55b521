import { FieldInput } from '#/components/elements/fields/FieldInput';
import { useInput } from '#/hooks/useInput';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import { rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import type { JoinAnswers } from '#/store/entities/telehealth/types';
import {
  addUserTeleheatlthMisc,
  selectUserTelehealths,
} from '#/store/entities/telehealth/userTelehealths';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';

const rules = { email: { presence: true, email: true } };

type Options = { defaults?: JoinAnswers; onSuccess: (isPageOpen: boolean) => void };

/** The e-mail field of the pages that turn a user away, and its "Notify Me" request. */
export function useNotifyForm({ defaults, onSuccess }: Options) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const { postData } = useAppSelector(selectUserTelehealths);
  const { loading } = useRequestState(addUserTeleheatlthMisc);
  const { addValidationMessage } = useNotification();
  const { inputs, setInputs, validation } = useInput({ email: user.email }, { rules });
  const { email } = inputs;

  async function submit() {
    const errors = validation.getErrors();
    if (errors) return addValidationMessage(errors);
    const isPageOpen = rememberPage();
    const data = { ...defaults, ...postData, email, isChecked: true };
    const result = await dispatch(addUserTeleheatlthMisc({ data }));
    if (requestOK(result, addUserTeleheatlthMisc)) onSuccess(isPageOpen());
  }

  const field = (
    <FieldInput
      label="Email Address"
      placeholder="Insert your email"
      inputMode="email"
      autoCapitalize="none"
      autoCorrect={false}
      value={email}
      onChangeText={(text) => setInputs({ email: text.trim() })}
    />
  );
  return { field, email, loading, submit };
}
