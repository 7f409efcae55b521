import { type Ref, useState } from 'react';
import { StyleSheet, View, type ViewInstance } from 'react-native';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { Row } from '#/components/elements/layout/Row';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { AL_PLAN_B } from '#/constants/activityLogs';
import { afterPaint } from '#/platform/scheduling';
import { useAppDispatch } from '#/store';
import { startMethodChange } from '#/store/tracking/setUp';
import { AddNoteModal } from './AddNoteModal';
import { MedicationModal } from './medication/MedicationModal';

type OtherActionsProps = {
  day: string;
  isPeriodTracker: boolean;
  /** The selected time of the log. */
  at: string | undefined;
  hasTakenPlanB: boolean;
  planBRef: Ref<ViewInstance>;
  /** Her log sheet has a button for an emergency pill. */
  hasPlanB: boolean;
  onChoose: (code: string | undefined) => void;
  /** Leads her to the icon of the emergency pill that she has chosen in another sheet. */
  onShowPlanB: () => void;
};

/** Logs other than the method and the period. */
export function OtherActions({
  day,
  isPeriodTracker,
  at,
  hasTakenPlanB,
  planBRef,
  hasPlanB,
  onChoose,
  onShowPlanB,
}: OtherActionsProps) {
  const dispatch = useAppDispatch();
  const [isNoting, setIsNoting] = useState(false);
  const [isMedicationOpen, setIsMedicationOpen] = useState(false);
  const [hasLoggedMedication, setHasLoggedMedication] = useState(false);
  const [hasFoundPlanB, setHasFoundPlanB] = useState(false);

  function choosePlanB() {
    setIsMedicationOpen(false);
    onChoose(AL_PLAN_B);
    setHasFoundPlanB(true);
  }
  function handleMedicationClosed() {
    setHasFoundPlanB(false);
    // A closing sheet first gives the focus back to its opener.
    if (hasFoundPlanB) afterPaint(onShowPlanB);
  }

  return (
    <View>
      <SectionTitle>{isPeriodTracker ? 'Others' : 'Other actions'}</SectionTitle>
      <Row>
        <ToggleRoundIcon
          label={'Add a\nNote'}
          iconProps={{ name: 'add-note' }}
          role="button"
          onPress={() => setIsNoting(true)}
          containerStyle={styles.cell}
        />
        <ToggleRoundIcon
          label={'Log\nMedication'}
          iconProps={{ name: 'add-log' }}
          role="button"
          isChecked={hasLoggedMedication}
          onPress={() => setIsMedicationOpen(true)}
          containerStyle={styles.cell}
        />
        {isPeriodTracker ? (
          <ToggleRoundIcon
            ref={planBRef}
            label="Took Plan B"
            iconProps={{ name: 'took-plan-b' }}
            isChecked={hasTakenPlanB}
            onPress={(isChecked) => onChoose(isChecked ? AL_PLAN_B : undefined)}
            containerStyle={styles.cell}
          />
        ) : (
          <ToggleRoundIcon
            label={'Change\nMethod'}
            iconProps={{ name: 'change-method' }}
            role="button"
            onPress={() => dispatch(startMethodChange(day))}
            containerStyle={styles.cell}
          />
        )}
      </Row>
      <AddNoteModal isOpen={isNoting} at={at} onClose={() => setIsNoting(false)} />
      <MedicationModal
        day={day}
        isOpen={isMedicationOpen}
        onClose={() => setIsMedicationOpen(false)}
        onClosed={handleMedicationClosed}
        onLogged={() => setHasLoggedMedication(true)}
        onEmergencyPill={hasPlanB ? choosePlanB : undefined}
      />
    </View>
  );
}

const styles = StyleSheet.create({ cell: { width: '25%' } });
