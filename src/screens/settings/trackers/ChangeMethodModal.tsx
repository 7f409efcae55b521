import { useState } from 'react';
import { Button } from '#/components/elements/Button';
import { Col } from '#/components/elements/Col';
import { QuestionnaireMainIcon } from '#/components/elements/QuestionnaireMainIcon';
import { Row } from '#/components/elements/Row';
import { ToggleButton } from '#/components/elements/ToggleButton';
import { CONTRACEPTIVE_METHOD_ANSWERS } from '#/constants/methods';
import { spacing } from '#/constants/theme';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch } from '#/store';
import {
  setIsChangeMethodOpen,
  updateContraceptiveMethod,
} from '#/store/entities/contraceptiveMethods/contraceptiveMethods';
import { requestOK } from '#/store/results';
import { SettingsSheet } from '../SettingsSheet';

const { NONE, IUD, INJECTION, THE_PILL, THE_PATCH, IMPLANT } = CONTRACEPTIVE_METHOD_ANSWERS;

const COLUMNS = [
  [NONE, IUD, INJECTION],
  [THE_PILL, THE_PATCH, IMPLANT],
];

/** Switches the method with one request. It opens when mounted and is unmounted once closed. */
export function ChangeMethodModal() {
  const dispatch = useAppDispatch();
  const current = useContMethodKey();
  const { loading } = useRequestState(updateContraceptiveMethod);
  const [selected, setSelected] = useState(current);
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
      <Row my={5} style={{ gap: spacing[5] }}>
        {COLUMNS.map((methods) => (
          <Col.X key={methods[0]?.value}>
            {methods.map(({ label, value }) => (
              <ToggleButton
                key={value}
                title={label}
                selected={value === selected}
                onPress={() => setSelected(value === selected ? undefined : value)}
              />
            ))}
          </Col.X>
        ))}
      </Row>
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
