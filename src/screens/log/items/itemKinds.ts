import { MESSAGES } from '#/constants/messages';
import { color, palette } from '#/constants/theme';
import type { VisibilityChange } from '#/records/methodItems';
import { navigate } from '#/routing/navigate';
import { contMethodBenefits, contMethodSymptoms } from '#/store/entities/methodItems/methodItems';
import { requestOK } from '#/store/results';
import type { AppThunk } from '#/store/ThunkApi';
import { massAddUserBenefitLogMisc, massAddUserSymptomLogMisc } from '#/store/tracking/dailyLogs';
import { notify } from '#/store/ui';
import type { LogTabProps } from '../LogTabProps';

export type ItemGroup = { type: string; title: string; checkedColor: string };

/** Everything in which the Symptoms and Benefits tabs differ. */
export type ItemKind = typeof contMethodSymptoms & {
  field: 'symptom' | 'benefit';
  groups: readonly ItemGroup[];
  submitTitle: string;
  /** What `submit` sends. */
  addLogs: { typePrefix: string };
  toChange(recordId: number, isHidden: boolean): VisibilityChange;
  submit(
    ids: number[],
    log: { contraceptiveMethodKey: string; activityAt: string },
    draftId: string,
    onSaved: LogTabProps['onSaved'],
  ): AppThunk<Promise<void>>;
};

const TERRACOTTA = '#C9836D';

export const SYMPTOMS: ItemKind = {
  ...contMethodSymptoms,
  field: 'symptom',
  groups: [
    { type: 'SYMPTOMS', title: 'Symptoms', checkedColor: color.primaryBackground },
    { type: 'DISCHARGE', title: 'Vaginal Discharge', checkedColor: TERRACOTTA },
    { type: 'MOOD', title: 'Mood', checkedColor: palette.outerSpace },
  ],
  submitTitle: 'Submit Symptoms',
  addLogs: massAddUserSymptomLogMisc,
  toChange: (id, isHidden) => ({ contraceptiveMethodSymptomId: id, isHidden }),
  submit: (symptomIds, log, draftId, onSaved) => async (dispatch) => {
    const saved = await dispatch(
      massAddUserSymptomLogMisc({ data: { ...log, symptomIds }, draftId }),
    );
    if (!requestOK(saved, massAddUserSymptomLogMisc)) return;
    if (onSaved()) navigate('STACK_INSIGHTS');
    else dispatch(notify({ message: MESSAGES.ActivityTab.logAdded, type: 'success' }));
  },
};

export const BENEFITS: ItemKind = {
  ...contMethodBenefits,
  field: 'benefit',
  groups: [
    { type: 'PERIOD', title: 'Period', checkedColor: color.primaryBackground },
    { type: 'MOOD', title: 'Mood', checkedColor: TERRACOTTA },
    { type: 'OTHERS', title: 'Others', checkedColor: palette.outerSpace },
  ],
  submitTitle: 'Submit Benefits',
  addLogs: massAddUserBenefitLogMisc,
  toChange: (id, isHidden) => ({ contraceptiveMethodBenefitId: id, isHidden }),
  submit: (benefitIds, log, draftId, onSaved) => async (dispatch) => {
    const saved = await dispatch(
      massAddUserBenefitLogMisc({ data: { ...log, benefitIds }, draftId }),
    );
    if (!requestOK(saved, massAddUserBenefitLogMisc)) return;
    dispatch(notify({ message: MESSAGES.BenefitsTab.logAdded, type: 'success' }));
    onSaved();
  },
};
