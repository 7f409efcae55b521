import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { QuestionnaireMainIcon } from '#/components/elements/icons/QuestionnaireMainIcon';
import { Col } from '#/components/elements/layout/Col';
import { MethodChoices } from '#/components/shared/MethodChoices';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch } from '#/store';
import {
  setIsChangeMethodOpen,
  updateContraceptiveMethod,
} from '#/store/entities/contraceptiveMethods/contraceptiveMethods';
import { requestOK } from '#/store/results';
import { SettingsSheet } from '../SettingsSheet';

/** Switches the method with one request. It opens when mounted and is unmounted once closed. */
export function ChangeMethodModal() {
  const dispatch = useAppDispatch();
  const current = useContMethodKey();
  const { loading } = useRequestState(updateContraceptiveMethod);
  const [chosen, setChosen] = useState<string[]>(current ? [current] : []);
  const [selected] = chosen;
  const [isOpen, setIsOpen] = useState(true);

  async function handleChange() {
    if (!selected) return;
    const saved = await dispatch(updateContraceptiveMethod({ data: { contMethodKey: selected } }));
    if (requestOK(saved, updateContraceptiveMethod)) setIsOpen(false);
  }

  return (
    <SettingsSheet
      label="Change method"
      isOpen={isOpen}
      onClose={() => setIsOpen(false)}
      onClosed={() => dispatch(setIsChangeMethodOpen(false))}
    >
      <Col.C>
        <QuestionnaireMainIcon name="change-method" height={64} />
      </Col.C>
      <Col my={5}>
        <MethodChoices chosen={chosen} onChange={setChosen} />
      </Col>
      <Button
        variant="primary"
        title="Change my birth control method"
        loading={loading}
        disabled={!selected || selected === current}
        onPress={handleChange}
      />
    </SettingsSheet>
  );
}
