import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseIcon } from '#/components/elements/CloseIcon';
import { Overlay } from '#/components/elements/Overlay';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { color } from '#/constants/theme';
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
import { getTutorialPages, isIntroPage } from './pages';
import { TutorialArrow } from './TutorialArrow';
import { TutorialIntro } from './TutorialIntro';
import {
  DisplayNameTutorial,
  GetStarted,
  GroupTutorial,
  NotificationTutorial,
} from './TutorialSteps';

/** Welcomes a new member and sets her up. With `onClose`, from the settings, she can leave it. */
export function CommunityTutorial({ onClose }: { onClose?: () => void }) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(getCurrentUser);
  const isDemo = isDemoUser(user);
  const isActive = user.turtorials[COMMUNITY_TUTORIAL_TYPE]?.active === true;
  // Fixed at the start: finishing makes the tutorial inactive while its last page still shows.
  const [pages] = useState(() => getTutorialPages(isDemo, isActive));
  const [index, setIndex] = useState(0);
  const [name, setName] = useState('');
  const [groupIds, setGroupIds] = useState<number[]>([]);
  const [isVisible, setIsVisible] = useState(true);

  const page = pages[index];
  if (!page) return null;
  const goBack = () => setIndex(index - 1);
  const goNext = () => setIndex(index + 1);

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

  return (
    <Overlay label="Community tutorial" isVisible={isVisible} overlayStyle={styles.box}>
      {onClose && (
        <Row.R>
          <CloseIcon onPress={onClose} />
        </Row.R>
      )}
      {isIntroPage(page) ? (
        <TutorialIntro
          page={page}
          isDemo={isDemo}
          onPressPrev={index > 0 ? goBack : undefined}
          onPressNext={index < pages.length - 1 ? goNext : undefined}
        />
      ) : (
        <Row.LR>
          <TutorialArrow direction="back" onPress={goBack} />
          <Text variant="heading" text={page.title} />
          <TutorialArrow direction="forward" />
        </Row.LR>
      )}
      {page.type === 'DISPLAY_NAME' && (
        <DisplayNameTutorial
          initialName={name}
          onSaved={(saved) => {
            setName(saved);
            goNext();
          }}
        />
      )}
      {page.type === 'GROUP' && (
        <GroupTutorial chosenIds={groupIds} onChange={setGroupIds} onPressNext={goNext} />
      )}
      {page.type === 'NOTIFICATION' && <NotificationTutorial onPressNext={goNext} />}
      {page.type === 'GET_STARTED' && <GetStarted onSubmit={finish} />}
      {index > 0 && (
        <Row.C role="img" aria-label={`Page ${index + 1} of ${pages.length}`} mt={4}>
          {pages.map((other) => (
            <View
              key={other.type + other.title}
              style={[styles.dot, other !== page && styles.other]}
            />
          ))}
        </Row.C>
      )}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { width: 400, height: 600 },
  dot: {
    width: 10,
    height: 10,
    marginHorizontal: 4,
    borderRadius: 5,
    backgroundColor: color.primaryBackground,
  },
  other: { opacity: 0.4, transform: [{ scale: 0.6 }] },
});
