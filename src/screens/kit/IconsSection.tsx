import { Icon, type IconProps } from '#/components/elements/icons/Icon';
import { QuestionnaireMainIcon } from '#/components/elements/icons/QuestionnaireMainIcon';
import { Row } from '#/components/elements/layout/Row';
import { Sample, Section } from './Section';

const GLYPHS: IconProps[] = [
  { name: 'chevron-back' },
  { name: 'exclamation-circle' },
  { name: 'checkbox-blank-circle-outline' },
  { type: 'ionicon', name: 'leaf' },
  { type: 'antdesign', name: 'eyeo' },
];

export const IconsSection = () => (
  <Section title="Icons">
    <Sample name="Glyphs">
      <Row style={{ gap: 16, flexWrap: 'wrap' }}>
        {GLYPHS.map((glyph) => (
          <Icon key={glyph.name} {...glyph} />
        ))}
      </Row>
    </Sample>
    <Sample name="Pictures">
      <Row style={{ gap: 16, flexWrap: 'wrap', alignItems: 'flex-end' }}>
        <Icon type="image" name="pill-taken" />
        <Icon type="image" name="period" size={30} />
        <Icon type="image" name="doctor-chat" size={40} />
        <QuestionnaireMainIcon name="contraceptive" height={70} />
      </Row>
    </Sample>
  </Section>
);
