import type { PropsWithChildren } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Text } from '#/components/elements/text/Text';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';

type SurveyButton = { title: string; onPress: () => void; disabled?: boolean; loading?: boolean };

type SurveyPageProps = PropsWithChildren<{
  hasPicture?: boolean;
  texts: string[];
  buttons: SurveyButton[];
}>;

/** Centred texts and an optional answer, above buttons of which the first is the main one. */
export function SurveyPage({ hasPicture, texts, buttons, children }: SurveyPageProps) {
  const isTall = useIsTallScreen();
  return (
    <LandscapePage
      isCentred
      footer={buttons.map((button, index) => (
        <Button key={button.title} type={index === 0 ? 'solid' : 'outline'} mb={3} {...button} />
      ))}
    >
      <Col py={5}>
        {hasPicture && (
          <Col.C mb={6}>
            <Icon type="image" name="dc-purchase-credits" size={isTall ? 170 : 120} />
          </Col.C>
        )}
        {texts.map((text, index) => (
          <Text
            key={text}
            {...(index === 0 && { role: 'heading', 'aria-level': 1 })}
            variant="subheading"
            textAlign="center"
            mb={6}
            text={text}
          />
        ))}
        {children}
      </Col>
    </LandscapePage>
  );
}
