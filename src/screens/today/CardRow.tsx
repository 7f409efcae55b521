import type { PropsWithChildren } from 'react';
import { Strip } from '#/components/elements/lists/Strip';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { CustomTourGuideZone } from '#/components/shared/tour/CustomTourGuideZone';

type CardRowProps = PropsWithChildren<{ title: string; tourZone?: string }>;

/** A titled row of cards. */
export const CardRow = ({ title, tourZone, children }: CardRowProps) => (
  <CustomTourGuideZone name={tourZone}>
    <SectionTitle>{title}</SectionTitle>
    <Strip label={title}>{children}</Strip>
  </CustomTourGuideZone>
);
