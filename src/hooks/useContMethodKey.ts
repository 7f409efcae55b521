import { useAppSelector } from '#/store';
import { getMethodKey } from '#/store/entities/users/auth';

export const useContMethodKey = () => useAppSelector(getMethodKey);
