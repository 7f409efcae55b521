import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { HOME_TUTORIAL_TYPE, JOURNEY_TUTORIAL_TYPE } from '#/constants/tutorials';
import { showMarketingMessages } from '#/platform/marketing';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

/** Allows in-app marketing messages when Today gains focus, once the tours are done. */
export function useMarketingMessages() {
  const { turtorials } = useAppSelector(getCurrentUser);
  const isTourDue = [HOME_TUTORIAL_TYPE, JOURNEY_TUTORIAL_TYPE].some(
    (tour) => turtorials[tour]?.active,
  );
  useFocusEffect(
    useCallback(() => {
      if (!isTourDue) showMarketingMessages();
    }, [isTourDue]),
  );
}
