import { ActionPlanCard } from '#/components/elements/cards/ActionPlanCard';
import { Card } from '#/components/elements/cards/Card';
import { HintCard } from '#/components/elements/cards/HintCard';
import { ProgressCircleCard } from '#/components/elements/cards/ProgressCircleCard';
import { Row } from '#/components/elements/layout/Row';
import { MapView } from '#/components/elements/pictures/MapView';
import { Text } from '#/components/elements/text/Text';
import { ProgressCard } from '#/components/shared/ProgressCard';
import { palette } from '#/constants/theme';
import { Sample, Section } from './Section';

const nothing = () => undefined;

export const CardsSection = () => (
  <Section title="Cards">
    <Sample name="Card">
      <Card>
        <Text variant="subheading">Next pill</Text>
        <Text mt={1}>Tonight at 21:00</Text>
      </Card>
    </Sample>
    <Sample name="HintCard">
      <HintCard
        iconProps={{ type: 'image', name: 'tips' }}
        title="Take it at the same time"
        description="Your pill works best when the hours between two of them stay alike."
        page={1}
        total={3}
        onPressNext={nothing}
      />
      <HintCard
        mt={2}
        iconProps={{ type: 'image', name: 'no-missed' }}
        description="Nothing to do today"
      />
    </Sample>
    <Sample name="ProgressCard">
      <ProgressCard title="Your pack" text="Day 14 of 28" progress={50} />
      <ProgressCard text="Done" progress={100} mt={2} />
    </Sample>
    <Sample name="ActionPlanCard">
      <Row style={{ gap: 8, flexWrap: 'wrap' }}>
        <ActionPlanCard
          title="I missed a pill"
          iconProps={{ type: 'image', name: 'acp-missed-pill' }}
          onPress={nothing}
        />
        <ActionPlanCard title="Add a log" backgroundColor={palette.karry} onPress={nothing} />
      </Row>
    </Sample>
    <Sample name="MapView">
      <MapView
        label="Map"
        region={{ latitude: 1.3, longitude: 103.8, latitudeDelta: 0.2, longitudeDelta: 0.2 }}
        markers={[{ title: 'Clinic', latitude: 1.32, longitude: 103.83 }]}
        style={{ width: 160 }}
      />
    </Sample>
    <Sample name="ProgressCircleCard">
      <Row>
        <ProgressCircleCard
          amount={28}
          unit="days"
          label="Cycle length"
          progress={80}
          description="The days from one period's first day to the next one's."
        />
        <ProgressCircleCard
          amount="5"
          unit="days"
          label="Period"
          progress={20}
          color={palette.period}
        />
      </Row>
    </Sample>
  </Section>
);
