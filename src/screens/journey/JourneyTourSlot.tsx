import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import type { TourStage } from '#/components/shared/tour/useHoles';
import { JOURNEY_TUTORIAL_TYPE } from '#/constants/tutorials';
import { useChunk } from '#/hooks/useChunk';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';

const loadTour = () => import('./JourneyTour');

/** Loads and shows the Journey tour while it is due. */
export function JourneyTourSlot({ scrollRef }: Pick<TourStage, 'scrollRef'>) {
  const { turtorials } = useAppSelector(getCurrentUser);
  const isFocused = useIsFocused();
  const [isClosed, setIsClosed] = useState(false);
  const isDue = turtorials[JOURNEY_TUTORIAL_TYPE]?.active === true;
  const { code: tour } = useChunk(loadTour, isDue && isFocused && !isClosed);

  return tour && <tour.JourneyTour scrollRef={scrollRef} onClose={() => setIsClosed(true)} />;
}
