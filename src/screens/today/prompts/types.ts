import type { TourStage } from '#/components/shared/tour/useHoles';

export type PromptProps = Pick<TourStage, 'scrollRef'> & { onClose: () => void };
