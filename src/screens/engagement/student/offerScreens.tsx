import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Divider } from '#/components/elements/layout/Divider';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import type { CampaignAction } from '#/constants/feedback';
import { ActionType } from '#/constants/feedback';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { useParams } from '#/hooks/useParams';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { ClosablePage } from '../ClosablePage';
import { PictureBubble } from '../PictureBubble';
import {
  closeLanding,
  forgetForcedScreen,
  leaveProgramme,
  logCampaignAction,
  saveForcedScreen,
} from './campaign';

const FACTS = [
  '...tend to overlook menstrual health issues',
  '...are a high-risk group for sexually transmitted disease (STD)',
  '...do not have full confidence in their conception options',
  '...are often discouraged to get professional advice due to financial considerations',
];

const useBatchName = () =>
  useParams<'SCREEN_STUDENT_ADVERTISING_LANDING_FIRST'>()?.forceInteraction;

/** Returns the function that records a choice. Any choice ends the forced invitation. */
function useChoice() {
  const dispatch = useAppDispatch();
  const batchName = useBatchName();
  return (action: CampaignAction) => {
    forgetForcedScreen();
    dispatch(logCampaignAction(action, batchName));
  };
}

/** Saves and logs a landing that a link has opened, and returns its close action. */
function useLanding() {
  const dispatch = useAppDispatch();
  const { name: route } = useRoute();
  const batchName = useBatchName();
  const logOpened = useEffectEvent(() => {
    if (batchName) dispatch(logCampaignAction(ActionType.OPENED, batchName));
  });

  useEffect(() => logOpened(), []);
  useEffect(() => {
    if (batchName) saveForcedScreen(route, batchName);
  }, [route, batchName]);

  return () => dispatch(closeLanding());
}

function SignUpButtons() {
  const choose = useChoice();
  return (
    <>
      <Divider my={7} />
      <Button
        title="Sign up Now"
        onPress={() => {
          choose(ActionType.CLICKED_SIGNUP);
          navigate('SCREEN_STUDENT_ADVERTISING_WEBVIEW');
        }}
      />
      <Button
        title="I am not a student in Singapore"
        mt={4}
        onPress={() => {
          choose(ActionType.CLICKED_NOT_IN_SG);
          navigate('SCREEN_STUDENT_ADVERTISING_THANK_YOU');
        }}
      />
    </>
  );
}

export function StudentAdsLandingFirstScreen() {
  const close = useLanding();
  return (
    <ClosablePage onClose={close}>
      <Text variant="title" textAlign="center" mt={9}>
        Student@Nolu Now Available for All Students in Singapore Tertiary Education Institution
      </Text>
      <Text variant="subheading" weight="normal" textAlign="center" mt={6}>
        Nolu wants to make women's health services more affordable for you. Access
        teleconsultations, STI tests, and wellness products at student pricing by registering with
        your school email today!
      </Text>
      <SignUpButtons />
    </ClosablePage>
  );
}

export function StudentAdsLandingSecondScreen() {
  const close = useLanding();
  const choose = useChoice();
  const forceInteraction = useBatchName();
  const isTall = useIsTallScreen();

  function next() {
    choose(ActionType.CLICKED_NEXT);
    navigate('SCREEN_STUDENT_ADVERTISING_LANDING_SECOND_STEP_TWO', { forceInteraction });
  }

  return (
    <ClosablePage onClose={close}>
      <PictureBubble name="did-you-know" size={isTall ? 80 : 48} />
      <Text variant={isTall ? 'subtitle' : 'heading'} mt={7} mb={2}>
        Did you know that students in tertiary education (uni, polytechnic etc.) ...
      </Text>
      {FACTS.map((fact) => (
        <Row key={fact} mt={2} ml={4}>
          <Text variant="subheading" mr={3} aria-hidden text="•" />
          <Text variant="subheading" weight="normal" isAutoWrap text={fact} />
        </Row>
      ))}
      <Text variant="subheading" mt={6} text="We want to change that here at Nolu." />
      <Divider my={7} />
      <Button title="Next" onPress={next} />
    </ClosablePage>
  );
}

export function StudentAdLandingSecondStep2Screen() {
  const dispatch = useAppDispatch();
  return (
    <ClosablePage onClose={() => dispatch(leaveProgramme())}>
      <PictureBubble name="did-you-know" size={80} />
      <Text variant="heading" mt={7}>
        If you are a student in tertiary education instution in Singapore, sign up for the
        Student@Nolu program and enjoy affordable pricing for women's health services!
      </Text>
      <Text variant="subheading" weight="normal" mt={5}>
        {'Registration takes <2min. You will need a verified school email address.'}
      </Text>
      <SignUpButtons />
    </ClosablePage>
  );
}
