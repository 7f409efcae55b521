import type { ComponentProps } from 'react';
import { CONTRACEPTIVE_METHOD_ANSWERS } from '#/constants/methods';
import { Choices } from './Choices';

const { NONE, IUD, INJECTION, THE_PILL, THE_PATCH, IMPLANT, MINI_PILL } =
  CONTRACEPTIVE_METHOD_ANSWERS;

const COLUMNS = [
  [NONE, IUD, INJECTION, { ...MINI_PILL, description: 'Without oestrogen' }],
  [THE_PILL, THE_PATCH, IMPLANT],
];

/** The contraceptive methods that a user can choose from, one at a time. */
export const MethodChoices = (props: Omit<ComponentProps<typeof Choices>, 'columns'>) => (
  <Choices columns={COLUMNS} isSingle {...props} />
);
