import type { MethodKey } from '#/constants/medicalServices';
import { acneTeleconsultation } from './acne';
import { birthControlRefill } from './birthControlRefill';
import { birthControlRequest } from './birthControlRequest';
import { birthControlTeleconsultation } from './birthControlTeleconsultation';
import { emergencyContraception } from './emergencyContraception';
import { hairLossTeleconsultation } from './hairLoss';
import type { MedicalService, PurchaseHistory } from './MedicalService';
import { menstrualHealth } from './menstrualHealth';
import { sexualHealth } from './sexualHealth';
import { stiTeleconsultation } from './stiTeleconsultation';
import { stiTesting } from './stiTesting';

export const SERVICES: Record<MethodKey, MedicalService> = {
  BIRTH_CONTROL_REFILL: birthControlRefill,
  BIRTH_CONTROL_REQUEST: birthControlRequest,
  BIRTH_CONTROL_TELECONSULTATION: birthControlTeleconsultation,
  ACNE_TELECONSULTATION: acneTeleconsultation,
  MENSTRUAL_HEALTH: menstrualHealth,
  STI_TELECONSULTATION: stiTeleconsultation,
  STI_TESTING: stiTesting,
  SEXUAL_HEALTH: sexualHealth,
  EMERGENCY_CONTRACEPTION: emergencyContraception,
  HAIR_LOSS_TELECONSULTATION: hairLossTeleconsultation,
};

/** A service's entries, numbered from 0. */
export const entriesOf = (methodKey: MethodKey, history: PurchaseHistory) =>
  SERVICES[methodKey].entries(history).map((entry, index) => ({ ...entry, index }));
