import { useState } from 'react';
import { View } from 'react-native';
import { Badge } from '#/components/elements/Badge';
import { BottomSheet } from '#/components/elements/BottomSheet';
import { Button } from '#/components/elements/Button';
import { FlatList } from '#/components/elements/FlatList';
import { HelpCard } from '#/components/elements/HelpCard';
import { HistoryCard } from '#/components/elements/HistoryCard';
import { HorizontalOptions } from '#/components/elements/HorizontalOptions';
import { ListCheckBox } from '#/components/elements/ListCheckBox';
import { Loading } from '#/components/elements/Loading';
import { LoadingCircle } from '#/components/elements/LoadingCircle';
import { MenuListCard } from '#/components/elements/MenuListCard';
import { PulseCircles } from '#/components/elements/PulseCircles';
import { Row } from '#/components/elements/Row';
import { ScreenLoading } from '#/components/elements/ScreenLoading';
import { SearchBar } from '#/components/elements/SearchBar';
import { Text } from '#/components/elements/Text';
import { TryAgain } from '#/components/elements/TryAgain';
import { color } from '#/constants/theme';
import { range } from '#/utils/lists';
import { Sample, Section } from './Section';

const MENU = [
  { name: 'Personal information', open: true },
  { name: 'Country', value: 'Singapore', open: true },
  { name: 'Reminders', subtitle: 'When the app may remind you', open: true },
];
const QUESTIONS = [
  { id: 1, question: 'How do I change my method?' },
  { id: 2, question: 'Who can see what I log?' },
];
const TABS = ['Logs', 'Period Cycle', 'Symptoms', 'Orders'].map((label) => ({
  label,
  value: label,
}));
const FRAGRANCES = [{ name: 'Lavender' }, { name: 'Green tea' }, { name: 'None' }];
const LOGS = range(0, 2000).map((index) => ({
  id: index,
  label: index % 3 ? 'Pill taken' : 'Add a note',
  icon: index % 3 ? 'pill-taken' : 'add-note',
  value: index % 3 ? 'ACTIVITY_LOG_PILL_TAKEN' : 'ACTIVITY_LOG_ADD_NOTE',
  activityAt: new Date(2026, 0, 1, index).toISOString(),
}));
const BADGES = [
  { icon: 'kickstarter', label: 'Kickstarter', description: 'Your first log' },
  { icon: 'streak', label: 'Streak', description: 'Seven logs in seven days' },
  { icon: 'centenarian', label: 'Centenarian', description: 'A hundred logs' },
].map((badge) => ({ ...badge, date: '2026-05-01' }));

export function ListsSection() {
  const [tab, setTab] = useState('Logs');
  const [isOpen, setIsOpen] = useState(false);
  const [logs, setLogs] = useState(LOGS);
  const remove = (id: number) => setLogs(logs.filter((log) => log.id !== id));
  return (
    <Section title="Lists">
      <Sample name="HorizontalOptions">
        <HorizontalOptions categories={TABS} selectedCategory={tab} onPress={setTab} />
      </Sample>
      <Sample name="SearchBar">
        <SearchBar placeholder="Search..." />
        <SearchBar placeholder="Searching..." showLoading mt={2} />
      </Sample>
      <Sample name="HistoryCard: 2,000 rows">
        <Button variant="secondary" title="Open history" onPress={() => setIsOpen(true)} />
        <BottomSheet
          label="History"
          isOpen={isOpen}
          onClose={() => setIsOpen(false)}
          height="90%"
          isScrollable={false}
        >
          <HistoryCard
            contents={logs}
            histVariant="logs"
            getSwipeAction={({ id }) => ({
              title: 'Delete',
              backgroundColor: color.error,
              onPress: () => remove(id),
            })}
          />
        </BottomSheet>
      </Sample>
      <Sample name="FlatList">
        <View style={{ height: 150 }}>
          <FlatList
            aria-label="Logs"
            role="group"
            tabIndex={0}
            data={LOGS}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => <Text py={2} text={`${item.id + 1}. ${item.label}`} />}
          />
        </View>
      </Sample>
      <Sample name="MenuListCard">
        <MenuListCard menuList={MENU} onPress={() => undefined} />
      </Sample>
      <Sample name="HelpCard">
        <HelpCard questionAnswerList={QUESTIONS} />
      </Sample>
      <Sample name="ListCheckBox">
        <ListCheckBox data={FRAGRANCES} valueKey="name" isRow defaultSelected={FRAGRANCES[0]} />
      </Sample>
      <Sample name="Badge">
        <Row style={{ flexWrap: 'wrap' }}>
          {BADGES.map((details) => (
            <Badge key={details.label} details={details} />
          ))}
        </Row>
      </Sample>
      <Sample name="Loading, large">
        <Loading size="large" />
      </Sample>
      <Sample name="ScreenLoading">
        <Row style={{ height: 60 }}>
          <ScreenLoading />
        </Row>
      </Sample>
      <Sample name="TryAgain">
        <TryAgain text="We can't read this at the moment." onPress={() => undefined} />
      </Sample>
      <Sample name="LoadingCircle">
        <View style={{ width: 160, height: 160, alignSelf: 'center' }}>
          <LoadingCircle circleSize={160} title="Updating..." />
        </View>
      </Sample>
      <Sample name="PulseCircles">
        <View style={{ height: 160, justifyContent: 'center' }}>
          <PulseCircles circleSize={160} />
        </View>
      </Sample>
    </Section>
  );
}
