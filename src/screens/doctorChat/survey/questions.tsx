import { useEffect, useState } from 'react';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { StepSlider } from '#/components/elements/fields/StepSlider';
import { Textarea } from '#/components/elements/fields/Textarea';
import { Text } from '#/components/elements/text/Text';
import { PHILIPPINES_COUNTRY_CODE } from '#/constants/countries';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import { useOpenDoctorChat } from '#/hooks/useOpenDoctorChat';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchMessageBalance } from '#/store/entities/doctorChats/messageBalance';
import {
  answerSurvey,
  checkCanStartSurvey,
  selectSurvey,
  setAnswerSurvey,
} from '#/store/entities/doctorChats/survey';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { trimSpaces } from '#/utils/text';
import { SurveyPage } from './SurveyPage';

const LOVE_IT = 'Love it!';
const DATA_Q1 = [LOVE_IT, "It's okay", "I don't like it"];
const DATA_Q3 = [
  'At least once a week',
  'Once every 2 - 4 weeks',
  'Once every 1 - 2 months',
  'Once every 3 - 6 months',
  'Twice a year or less',
];

/** The price slider runs from 0 to this many steps, and starts halfway. */
const PRICE_STEPS = 20;
const PESOS = { currency: 'PHP', step: 10 };
const DOLLARS = { currency: 'SGD', step: 0.5 };
const MAX_ANSWER_LENGTH = 2_000;

type ChoiceProps = {
  question: string;
  options: string[];
  field: 'feelThisFeature' | 'howOften';
  onNext: () => void;
};

function ChoiceQuestion({ question, options, field, onNext }: ChoiceProps) {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<string>();

  function choose(option: string) {
    setChosen(option);
    dispatch(setAnswerSurvey({ [field]: option }));
  }

  return (
    <SurveyPage
      texts={[question]}
      buttons={[{ title: 'Next', disabled: !chosen, onPress: onNext }]}
    >
      {options.map((option) => (
        <ToggleButton
          key={option}
          title={option}
          selected={option === chosen}
          onPress={() => choose(option)}
        />
      ))}
    </SurveyPage>
  );
}

export function DoctorChatSurveyQuestion1() {
  const dispatch = useAppDispatch();
  const { name = '', email, country = '' } = useAppSelector(getCurrentUser);

  useEffect(() => {
    dispatch(setAnswerSurvey({ name, email, country }));
  }, [dispatch, name, email, country]);

  return (
    <ChoiceQuestion
      question="How have you found the doctor chat feature so far?"
      options={DATA_Q1}
      field="feelThisFeature"
      onNext={() => navigate('SCREEN_DOCTOR_CHAT_QUESTION_2')}
    />
  );
}

export function DoctorChatSurveyQuestion2() {
  const dispatch = useAppDispatch();
  const { country } = useAppSelector(getCurrentUser);
  const { currency, step } = country === PHILIPPINES_COUNTRY_CODE ? PESOS : DOLLARS;
  const [chosenStop, setChosenStop] = useState<number>();
  const stop = chosenStop ?? PRICE_STEPS / 2;
  const price = stop * step;

  useEffect(() => {
    dispatch(setAnswerSurvey({ howMuchMoneyPay: price }));
  }, [dispatch, price]);

  return (
    <SurveyPage
      texts={[
        'If this was a paid feature, how much would you be willing to pay per doctor message?',
      ]}
      buttons={[
        {
          title: 'Next',
          disabled: chosenStop === undefined,
          onPress: () => navigate('SCREEN_DOCTOR_CHAT_QUESTION_3'),
        },
      ]}
    >
      <StepSlider
        label="Price per message"
        maximum={PRICE_STEPS}
        value={stop}
        onChange={setChosenStop}
      />
      <Text
        role="heading"
        variant="title"
        aria-live="polite"
        textAlign="center"
        text={`${currency} ${price}`}
      />
    </SurveyPage>
  );
}

export const DoctorChatSurveyQuestion3 = () => (
  <ChoiceQuestion
    question="How often do you think you will use this feature?"
    options={DATA_Q3}
    field="howOften"
    onNext={() => navigate('SCREEN_DOCTOR_CHAT_QUESTION_4')}
  />
);

export function DoctorChatSurveyQuestion4() {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const { isBusy, run } = useBusy();
  const { answers, isAnswered } = useAppSelector(selectSurvey);
  const lovesIt = answers.feelThisFeature === LOVE_IT;
  const field = lovesIt ? 'likeMostThisFeature' : 'improveExperience';
  const [text, setText] = useState(answers[field]);
  const question = lovesIt
    ? 'What did you like most about this feature?'
    : 'Tell us, how can we improve to make your experience better?';

  function changeText(typed: string) {
    setText(typed);
    dispatch(setAnswerSurvey({ [field]: trimSpaces(typed) }));
  }

  async function onSubmit() {
    const isPageOpen = rememberPage();
    // The server takes the answers once, so a retry repeats only what failed after that.
    const isSaved =
      isAnswered ||
      requestOK(await dispatch(answerSurvey({ data: { data: answers } })), answerSurvey);
    const hasBalance = requestOK(await dispatch(fetchMessageBalance()), fetchMessageBalance);
    if (!isSaved || !hasBalance) return;
    await dispatch(checkCanStartSurvey());
    if (isPageOpen()) navigate('SCREEN_DOCTOR_CHAT_QUESTION_5');
    addMessage('Success', { type: 'success' });
  }

  return (
    <SurveyPage
      texts={[question]}
      buttons={[
        { title: 'Next', disabled: !text.trim(), loading: isBusy, onPress: () => run(onSubmit) },
      ]}
    >
      <Textarea
        aria-label={question}
        placeholder="Start typing here..."
        maxLength={MAX_ANSWER_LENGTH}
        value={text}
        onChangeText={changeText}
      />
    </SurveyPage>
  );
}

export function DoctorChatSurveyQuestion5() {
  const openDoctorChat = useOpenDoctorChat();
  return (
    <SurveyPage
      hasPicture
      texts={['Thank you, we’ve added additional messages to your message balance!']}
      buttons={[
        { title: 'Start New Conversation', onPress: () => navigate('SCREEN_CONVERSATION') },
        { title: 'Return to Home', onPress: openDoctorChat },
      ]}
    />
  );
}
