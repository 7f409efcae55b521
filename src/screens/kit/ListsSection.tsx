import { useState } from 'react';
import { View } from 'react-native';
import { HelpCard } from '#/components/elements/cards/HelpCard';
import { MenuListCard } from '#/components/elements/cards/MenuListCard';
import { SearchBar } from '#/components/elements/fields/SearchBar';
import { Row } from '#/components/elements/layout/Row';
import { CheckedLines } from '#/components/elements/lists/CheckedLines';
import { FlatList } from '#/components/elements/lists/FlatList';
import { HorizontalOptions } from '#/components/elements/pickers/HorizontalOptions';
import { ListLoading } from '#/components/elements/status/ListLoading';
import { Loading } from '#/components/elements/status/Loading';
import { PulseCircles } from '#/components/elements/status/PulseCircles';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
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
const LOGS = range(0, 2000).map((id) => ({ id, label: id % 3 ? 'Pill taken' : 'Add a note' }));

export function ListsSection() {
  const [tab, setTab] = useState('Logs');
  return (
    <Section title="Lists">
      <Sample name="HorizontalOptions">
        <HorizontalOptions categories={TABS} selectedCategory={tab} onPress={setTab} />
      </Sample>
      <Sample name="SearchBar">
        <SearchBar placeholder="Search..." />
        <SearchBar placeholder="Searching..." showLoading mt={2} />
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
      <Sample name="Loading, large">
        <Loading size="large" />
      </Sample>
      <Sample name="ScreenLoading">
        <Row style={{ height: 60 }}>
          <ScreenLoading />
        </Row>
      </Sample>
      <Sample name="CheckedLines">
        <CheckedLines lines={['Free delivery', 'A doctor checks every order']} />
      </Sample>
      <Sample name="StatusNote">
        <StatusNote picture="cloud-off" text="We couldn't load this." onRetry={() => undefined} />
        <StatusNote picture="plant" text="Nothing here yet." />
        <StatusNote text="We couldn't load this section." onRetry={() => undefined} />
      </Sample>
      <Sample name="ListLoading">
        <ListLoading />
      </Sample>
      <Sample name="PulseCircles">
        <View style={{ height: 160, justifyContent: 'center' }}>
          <PulseCircles circleSize={160} />
        </View>
      </Sample>
    </Section>
  );
}
