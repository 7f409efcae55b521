import { useAppSelector } from '#/store';

/** The key of her contraceptive method, if she has told one. */
export const useContMethodKey = () =>
  useAppSelector((state) => state.auth.currentUser.userAnswer?.contraceptiveMethod?.value);
