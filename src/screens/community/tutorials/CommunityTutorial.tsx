import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { PageDots } from '#/components/elements/lists/PageDots';
import { Pager } from '#/components/elements/lists/Pager';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { spacing } from '#/constants/theme';
import { COMMUNITY_TUTORIAL_TYPE } from '#/constants/tutorials';
import { trackEvent } from '#/platform/analytics';
import { trackCustomAttributesDateTimeMoE } from '#/platform/marketing';
import { useAppDispatch, useAppSelector } from '#/store';
import { isDemoUser } from '#/store/config';
import { updateTutorialMisc } from '#/store/entities/app/tutorials';
import { refreshCommunityMainPageMics } from '#/store/entities/community/feeds';
import { joinMultipleGroup } from '#/store/entities/community/groupFlows';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { WithoutFailureFlash } from '../settings/ChangeDisplayName';
import { type CommunityTutorialPage, getTutorialPages, isIntroPage } from './pages';
import { TutorialArrow } from './TutorialArrow';
import { TutorialIntro } from './TutorialIntro';
import {
  DisplayNameTutorial,
  GetStarted,
  GroupTutorial,
  NotificationTutorial,
} from './TutorialSteps';

type CommunityTutorialProps = {
  /** Adds a close icon, in the settings. */
  onClose?: () => void;
  /** Called on Escape, the Back button, or the first page's arrow: an iPhone has neither of the others. */
  onBack?: () => void;
};

/** Welcomes a new member and sets her up. */
export function CommunityTutorial({ onClose, onBack = onClose }: CommunityTutorialProps) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const height = 600 * useFontScale(2);
  const isDemo = isDemoUser(user);
  const isActive = user.turtorials[COMMUNITY_TUTORIAL_TYPE]?.active === true;
  // Fixed at the start: finishing makes the tutorial inactive while its last page still shows.
  const [pages] = useState(() => getTutorialPages(isDemo, isActive));
  const [index, setIndex] = useState(0);
  const [furthest, setFurthest] = useState(0);
  const [groupIds, setGroupIds] = useState<number[]>([]);
  const [isVisible, setIsVisible] = useState(true);

  function turnTo(next: number) {
    Keyboard.dismiss();
    setIndex(next);
    setFurthest(Math.max(furthest, next));
  }

  async function finish() {
    const joined = await dispatch(joinMultipleGroup({ data: { groupIds } }));
    if (!requestOK(joined, joinMultipleGroup)) return;
    const done = await dispatch(updateTutorialMisc({ data: { type: COMMUNITY_TUTORIAL_TYPE } }));
    if (!requestOK(done, updateTutorialMisc)) return;
    setIsVisible(false);
    onClose?.();
    trackEvent('join_community');
    trackCustomAttributesDateTimeMoE('COMMUNITY_JOINED');
    await dispatch(refreshCommunityMainPageMics());
  }

  function renderPage(page: CommunityTutorialPage, position: number) {
    const goBack = () => turnTo(position - 1);
    const goNext = () => turnTo(position + 1);

    if (isIntroPage(page)) {
      return (
        <TutorialIntro
          page={page}
          isDemo={isDemo}
          isCurrent={position === index}
          onPressPrev={position > 0 ? goBack : onBack}
          onPressNext={position < pages.length - 1 ? goNext : undefined}
        />
      );
    }
    return (
      <>
        <Row.LR>
          <TutorialArrow direction="back" onPress={goBack} />
          <Text variant="heading" textAlign="center" isAutoWrap text={page.title} />
          <TutorialArrow direction="forward" />
        </Row.LR>
        {page.type === 'DISPLAY_NAME' && <DisplayNameTutorial onSaved={goNext} />}
        {page.type === 'GROUP' && (
          <GroupTutorial chosenIds={groupIds} onChange={setGroupIds} onPressNext={goNext} />
        )}
        {page.type === 'NOTIFICATION' && <NotificationTutorial onPressNext={goNext} />}
        {page.type === 'GET_STARTED' && <GetStarted onSubmit={finish} />}
      </>
    );
  }

  const current = pages[index];
  return (
    <Overlay
      label="Community tutorial"
      isVisible={isVisible}
      onBack={onBack}
      overlayStyle={[styles.box, { height }]}
    >
      {current?.type === 'DISPLAY_NAME' && <WithoutFailureFlash />}
      {onClose && <CloseRow px={5} pt={4} onPress={onClose} />}
      <Pager
        label="Steps"
        index={index}
        onIndexChange={turnTo}
        isSwipeable={current !== undefined && isIntroPage(current)}
        pages={pages.map((page, position) => (
          <Col.X key={page.type + page.title} px={5} pt={onClose ? 1 : 5} pb={3}>
            {/* A page loads when she reaches the one before it. */}
            {position <= furthest + 1 && renderPage(page, position)}
          </Col.X>
        ))}
      />
      <Col style={styles.dots}>{index > 0 && <PageDots count={pages.length} index={index} />}</Col>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { padding: 0, overflow: 'hidden' },
  dots: { height: spacing[7] },
});
