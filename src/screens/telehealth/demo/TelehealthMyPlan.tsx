import { ProgressCircleCard } from '#/components/elements/cards/ProgressCircleCard';
import { Icon } from '#/components/elements/icons/Icon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { NarrowHeader } from '#/components/elements/layout/NarrowHeader';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { CheckedLines } from '#/components/elements/lists/CheckedLines';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { BENEFIT_LISTS } from './demoTexts';

/** The plan that demo accounts show. Its figures are the same for all of them. */
export function TelehealthMyPlan() {
  const user = useAppSelector(getCurrentUser);
  return (
    <Col.X>
      <NarrowHeader pl={4} />
      <Page preset="scroll">
        <Col.C mb={6}>
          <Text variant="title" text="Plan Summary" />
          <Avatar size={100} uri={user.profilePictureUrl} title={user.$avatarPlaceholder} />
          <Text role="heading" variant="heading" textAlign="center" text={user.name} />
          <Text color={color.textSecondary} text="Demo plan" />
        </Col.C>
        <Text text="Your employee-sponsored benefits include:" />
        <CheckedLines my={3} lines={['2 teleconsultations per year']} weight="bold" />
        <Col.C>
          <ProgressCircleCard
            label="Partially Redeemed"
            amount="1/2"
            progress={15}
            color="#B2BFB3"
          />
        </Col.C>
        <Row.L my={2}>
          <Text
            variant="small"
            color={color.textSecondary}
            isAutoWrap
            text="Note: services covered under your plan are indicated with the following icon"
          />
          <Icon type="image" name="health-shield" size={24} ml={2} />
        </Row.L>
        <CheckedLines lines={BENEFIT_LISTS} weight="bold" />
        <BottomSafeAreaView />
      </Page>
    </Col.X>
  );
}
