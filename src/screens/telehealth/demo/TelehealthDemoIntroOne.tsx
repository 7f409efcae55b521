import { Button } from '#/components/elements/buttons/Button';
import { Divider } from '#/components/elements/layout/Divider';
import { Text } from '#/components/elements/text/Text';
import { navigate } from '#/routing/navigate';
import { DemoPage, Person } from './DemoPage';
import { CARE_ASSOCIATE, CARE_TEAM_LISTS } from './demoTexts';

export const TelehealthDemoIntroOne = () => (
  <DemoPage
    title="Meet your dedicated care team"
    footer={<Button title="Next" onPress={() => navigate('SCREEN_TELEHEALTH_DEMO_INTRO_TWO')} />}
  >
    <Person
      {...CARE_ASSOCIATE}
      size={100}
      lines={['Nolu Care Associate', 'Your personal healthcare concierge']}
    />
    <Text text="We’re here to support you for anything you need. With Nolu, you’ll get healthcare the way it should be." />
    <Divider />
    {CARE_TEAM_LISTS.map(({ id, avatar, name, description }) => (
      <Person key={id} avatar={avatar} size={75} name={name} lines={[description]} />
    ))}
  </DemoPage>
);
