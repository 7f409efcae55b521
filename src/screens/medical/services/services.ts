import type { MethodKey } from '#/constants/medicalServices';
import { acneTeleconsultation } from './acne';
import {
  birthControlRefill,
  birthControlRequest,
  birthControlTeleconsultation,
} from './birthControl';
import { emergencyContraception } from './emergencyContraception';
import { hairLossTeleconsultation } from './hairLoss';
import { menstrualHealth } from './menstrualHealth';
import type { Service } from './Service';
import { sexualHealth } from './sexualHealth';
import { stiTeleconsultation, stiTesting } from './sti';

export const SERVICES: Record<MethodKey, Service> = {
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
