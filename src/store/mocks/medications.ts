import { ENDPOINTS } from '../endpoints';
import type { SampleSet } from './SampleSet';

const NAMES = ['Paracetamol', 'Ibuprofen', 'Amoxicillin', 'Cetirizine', 'Rifampicin'];

export const medications: SampleSet = {
  [ENDPOINTS.MEDICATIONS]: { get: NAMES.map((name, index) => ({ id: index + 1, name })) },
};
