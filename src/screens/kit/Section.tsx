import type { ReactNode } from 'react';
import { Col } from '#/components/elements/layout/Col';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';

type SectionProps = { title: string; children: ReactNode };

/** A group of samples of one element. */
export const Section = ({ title, children }: SectionProps) => (
  <Col mb={10} style={{ gap: 12 }}>
    <Text variant="heading">{title}</Text>
    {children}
  </Col>
);

type SampleProps = { name: string; children: ReactNode };

/** One labelled variant or state. */
export const Sample = ({ name, children }: SampleProps) => (
  <Col style={{ gap: 4 }}>
    <Text variant="mini" color={color.textSecondary}>
      {name}
    </Text>
    {children}
  </Col>
);
