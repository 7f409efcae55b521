import { useState } from 'react';
import { QuestionnaireMainIcon } from '#/components/elements/icons/QuestionnaireMainIcon';
import { Col } from '#/components/elements/layout/Col';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { ALLOW_CHANGE_USAGE_METHOD, CONTRACEPTIVE_METHOD_INFO } from '#/constants/methods';
import { IUD_ANSWERS } from '#/constants/questionnaireAnswers';
import { color } from '#/constants/theme';
import { trackEvent } from '#/platform/analytics';
import type { UserAnswer } from '#/records/users';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { startMethodChange, startUsageChange } from '#/store/tracking/setUp';
import { Menu } from '../Menu';
import { SettingsPage } from '../SettingsPage';
import { saveUsualTime } from './trackerFlows';

function usageLabel({ data = {}, contraceptiveMethod }: UserAnswer) {
  if (contraceptiveMethod?.value === 'IUD') {
    return (data.isHormonal ? IUD_ANSWERS.HORMONAL : IUD_ANSWERS.NON_HORMONAL).label;
  }
  if (contraceptiveMethod?.value === 'MINI_PILL') return 'One pill every day';
  const pattern = contraceptiveMethod?.calendarPatterns?.[data.selectedCalendarPattern ?? ''];
  if (pattern || !data.duration) return pattern?.label;
  return `Lasts ${data.duration} month${data.duration === 1 ? '' : 's'}`;
}

export function BirthControlScreen() {
  const dispatch = useAppDispatch();
  const { userAnswer = {} } = useAppSelector(getCurrentUser);
  const method = userAnswer.contraceptiveMethod;
  const canChangeUsage = method !== undefined && ALLOW_CHANGE_USAGE_METHOD.includes(method.value);
  const { todayLogTimeNowText, progressBarInvisible } =
    CONTRACEPTIVE_METHOD_INFO[method?.value ?? 'NONE'] ?? {};
  // An injection, implant or IUD has a date, and condoms or no method have nothing to take.
  const hasUsualTime = todayLogTimeNowText !== 'Today' && !progressBarInvisible;

  function handleChangeMethod() {
    trackEvent('change_method');
    dispatch(startMethodChange());
  }

  return (
    <SettingsPage>
      <Col.C mt={2} mb={7}>
        <QuestionnaireMainIcon name="blister" height={100} />
      </Col.C>
      <Menu
        items={[
          { name: 'Primary Method', value: method?.label, open: true, onPress: handleChangeMethod },
          {
            name: 'Usage Method',
            value: usageLabel(userAnswer),
            ...(canChangeUsage && { open: true, onPress: () => dispatch(startUsageChange()) }),
          },
          ...(hasUsualTime
            ? [
                {
                  name: 'Usual Time Taken',
                  open: true,
                  rightElement: <UsualTime dailyAt={userAnswer.data?.dailyAt} />,
                },
              ]
            : []),
        ]}
      />
    </SettingsPage>
  );
}

function UsualTime({ dailyAt }: { dailyAt?: string }) {
  const dispatch = useAppDispatch();
  // A new key after a failure makes the selector show the saved time again.
  const [failures, setFailures] = useState(0);

  async function handleSelected(time: Date) {
    if (!(await dispatch(saveUsualTime(time)))) setFailures((count) => count + 1);
  }

  return (
    <DateTimeSelector
      key={failures}
      mode="time"
      variant="small"
      aria-label="Usual Time Taken"
      defaultValue={dailyAt}
      defaultTextColor={color.textSecondary}
      onSelected={handleSelected}
      py={0}
      mr={1}
      // The chevron beside the time opens the picker too.
      textWrapperStyle={{ maxWidth: null, paddingHorizontal: 32, marginHorizontal: -32 }}
      containerStyle={{ zIndex: 1 }}
    />
  );
}
