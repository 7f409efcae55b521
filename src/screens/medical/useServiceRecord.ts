import type { MethodKey } from '#/constants/medicalServices';
import { useAppSelector } from '#/store';
import { getMedicalQuestionnaire } from '#/store/entities/medical/medicalQuestionnaires';

/** The questions fetched for a service, and its answers so far. */
export const useServiceRecord = (methodKey: MethodKey | undefined) =>
  useAppSelector((state) => getMedicalQuestionnaire(state, methodKey));
