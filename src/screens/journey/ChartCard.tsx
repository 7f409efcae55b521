import type { PropsWithChildren } from 'react';
import { Card } from '#/components/elements/cards/Card';
import { Text } from '#/components/elements/text/Text';

/** A titled card for a chart. */
export const ChartCard = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Card>
    <Text role="heading" variant="subheading" textAlign="center" mt={1} mb={4}>
      {title}
    </Text>
    {children}
  </Card>
);
