import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { View } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Row } from '#/components/elements/layout/Row';
import { Screen } from '#/components/elements/layout/Screen';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { HomeHeader } from '#/components/shared/HomeHeader';
import { ListStatus } from '#/components/shared/ListStatus';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color } from '#/constants/theme';
import { usePagedList } from '#/hooks/usePagedList';
import { showMarketingMessages } from '#/platform/marketing';
import { getResetToGetCareRoute, navigate, resetMainStack } from '#/routing/navigate';
import { useAppSelector } from '#/store';
import {
  fetchGetCareLevel2Categories,
  getGetCareLevel2Categories,
} from '#/store/entities/employer/getCare';
import { fetchNfwInsights, getInsightList, itemsOf } from '#/store/entities/employer/nfwInsights';
import { ConciergeButton } from '../chat/ConciergeButton';
import { CareRow } from '../components/CareRow';
import { CategoryCard, tileGrid } from '../components/CategoryCard';
import { InsightStrip } from '../insights/InsightCard';

const HOME_CATEGORY_LIST = [
  { label: 'My Benefits', icon: 'my-benefits', screen: 'SCREEN_NFW_MY_BENEFIT' },
  { label: 'My Care Team', icon: 'clock-calendar', screen: 'SCREEN_NFW_MY_CARE_TEAM' },
  { label: 'Get Care', icon: 'home-test', screen: 'STACK_NFW_GET_CARE' },
  { label: 'My Inbox', icon: 'customer-care', screen: 'SCREEN_NFW_MY_INBOX' },
] as const;

function ForYou() {
  const recent = useAppSelector((state) => getInsightList(state, 'HOME', 'recent'));
  const list = usePagedList(
    fetchNfwInsights.HOME,
    { type: 'recent' } as const,
    recent,
    useIsFocused(),
  );
  const insights = itemsOf(recent.sections);
  if (insights.length === 0) {
    return (
      list.hasFailed && <StatusNote text="We couldn't load your insights." onRetry={list.retry} />
    );
  }

  return (
    <Col mt={5}>
      <Row.LRB>
        <Col.X mb={1}>
          <SectionTitle my={0} text="For you" />
          <Text variant="small" text="Your pocket guide to work & health" />
        </Col.X>
        <ButtonLink title="See all" onPress={() => navigate('STACK_INSIGHTS')} />
      </Row.LRB>
      <InsightStrip insights={insights} />
    </Col>
  );
}

const openHealthNeed = (healthNeedId: number) =>
  resetMainStack(
    getResetToGetCareRoute(
      { name: 'SCREEN_NFW_GET_CARE_SERVICES' },
      { name: 'SCREEN_NFW_GET_CARE_CATEGORY_DETAIL', params: { healthNeedId } },
    ),
  );

function Providers() {
  const needs = useAppSelector(getGetCareLevel2Categories);
  const list = usePagedList(fetchGetCareLevel2Categories, {}, needs);

  return (
    <Col mt={7}>
      <Text role="heading" variant="title" text={'Speak with a\nprovider now'} />
      <Text my={2} color={color.textSecondary}>
        We have women’s and family health providers in over 30+ specialities, ready to help you
        on-demand.
      </Text>
      {needs.data.map(({ id, title, subTitle }, index) => (
        <FadeIn key={id} from="right" delay={index * 100}>
          {index > 0 && <Divider />}
          <CareRow title={title} subTitle={subTitle} onPress={() => openHealthNeed(id)} />
        </FadeIn>
      ))}
      <ListStatus
        isSection
        list={list}
        isEmpty={needs.data.length === 0}
        failedText="We couldn't load the providers."
      />
      <ButtonLink title="View more" onPress={() => resetMainStack(getResetToGetCareRoute())} />
    </Col>
  );
}

function allowMarketingMessages() {
  showMarketingMessages();
}

export function NFWHomeScreen() {
  useFocusEffect(allowMarketingMessages);
  return (
    <Col.X>
      <Wallpaper />
      <HomeHeader subtitle="Your health & wellness support network" />
      <Screen preset="scroll" unsafe px="screen" pt={3}>
        <View style={tileGrid}>
          {HOME_CATEGORY_LIST.map(({ label, icon, screen }) => (
            <CategoryCard
              key={label}
              label={label}
              iconName={icon}
              onPress={() => navigate(screen)}
            />
          ))}
        </View>
        <ForYou />
        <Providers />
      </Screen>
      <ConciergeButton px="screen" py={3} />
    </Col.X>
  );
}
