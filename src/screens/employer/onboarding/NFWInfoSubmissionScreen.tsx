import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Input } from '#/components/elements/fields/Input';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { Text } from '#/components/elements/text/Text';
import { LegalCheckRow } from '#/components/shared/legal/LegalCheckRow';
import { color } from '#/constants/theme';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { useRequestState } from '#/hooks/useRequestState';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { setIsNfwIntroduction } from '#/store/entities/questionnaires/questionnaires';
import { getCurrentUser } from '#/store/entities/users/auth';
import { updateCurrentUser } from '#/store/entities/users/users';
import { requestOK } from '#/store/results';
import { formatDate, today } from '#/utils/dates';

const RULES = { fullName: { presence: true }, dayOfBirth: { presence: true } };

export function NFWInfoSubmissionScreen() {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const isTall = useIsTallScreen();
  const { loading } = useRequestState(updateCurrentUser);
  const [hasAgreed, setHasAgreed] = useState(false);
  const { inputs, setInputs, check } = useValidatedForm(
    { fullName: user.fullName ?? '', dayOfBirth: user.birthDate },
    RULES,
  );
  const { fullName, dayOfBirth } = inputs;

  async function submit() {
    if (!check()) return;
    const isPageOpen = rememberPage();
    const data = { fullName, birthDate: dayOfBirth, isCompletedUpdate: true };
    if (!requestOK(await dispatch(updateCurrentUser({ data })), updateCurrentUser)) return;
    dispatch(setIsNfwIntroduction({ value: true }));
    if (isPageOpen()) navigate('SCREEN_NFW_FEATURE_QUESTION');
  }

  return (
    <LandscapePage
      unsafe={false}
      footer={
        <Button
          title="Submit"
          disabled={!hasAgreed || fullName === ''}
          loading={loading}
          onPress={submit}
        />
      }
    >
      <Col.T my={isTall ? 8 : 5}>
        <Icon type="image" name="nolu-street" size={isTall ? 170 : 120} />
        <Text variant="subtitle" my={2} textAlign="center" text="Let's get started" />
        <Text textAlign="center" color={color.textSecondary}>
          We need to collect some basic information in order to register you for Nolu for Work
        </Text>
      </Col.T>
      <Text weight={600} mb={2} text="Full Name" />
      <Input
        isBoxed
        aria-label="Full Name"
        placeholder="Insert full name as in your photo ID"
        autoCapitalize="none"
        renderErrorMessage={false}
        value={fullName}
        onChangeText={(text) => setInputs({ fullName: text })}
      />
      <Text weight={600} mt={5} text="Date of Birth" />
      <DateTimeSelector
        mode="date"
        variant="input"
        aria-label="Date of Birth"
        pt={2}
        defaultValue={dayOfBirth}
        defaultTextColor={dayOfBirth ? color.text : color.textSecondary}
        maximumDate={today()}
        onSelected={(date) => setInputs({ dayOfBirth: formatDate(date) })}
      />
      <Col mt={2}>
        <LegalCheckRow
          isTermsFirst
          beginning="I agree to the"
          end=" of Nolu Healthcare."
          isChecked={hasAgreed}
          onToggle={() => setHasAgreed(!hasAgreed)}
        />
      </Col>
    </LandscapePage>
  );
}
