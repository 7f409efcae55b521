import { useState } from 'react';
import { Calendar } from '#/components/elements/pickers/Calendar';
import { color } from '#/constants/theme';
import { useAppDispatch, useAppSelector } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { addDays, today } from '#/utils/dates';
import { getCalendarIsTakenMap, getMarkedDates } from '#/utils/patternDays';
import type { PackStartStep } from './methodSteps';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

const PACK_DAYS = 28;

/** Previews the usage pattern from the selected start date on. */
export function PackStartQuestion({ title, takenLabel, patterns }: PackStartStep) {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const chosenPattern = useAppSelector(
    ({ questionnaires }) => questionnaires.postData.data.selectedCalendarPattern ?? '',
  );
  const [day, setDay] = useState('');
  const isTakenMap = getCalendarIsTakenMap(patterns[chosenPattern]?.calendarData ?? []);

  const onContinue = () => {
    dispatch(setQuestionnaireData({ key: 'startDate', value: day }));
    goToNext();
  };

  return (
    <Question image="calendar" title={title} isAnswered={day !== ''} onContinue={onContinue}>
      <Calendar
        annotations={[
          { label: 'Start date', color: color.primaryBackground },
          // A mini-pill has no pattern to preview.
          ...(isTakenMap.length > 0 ? [{ label: takenLabel, color: color.selectedLabel }] : []),
        ]}
        minDate={addDays(today(), -PACK_DAYS)}
        maxDate={today()}
        markedDates={day ? getMarkedDates(isTakenMap, day) : {}}
        onDayPress={({ dateString }) => setDay(dateString)}
      />
    </Question>
  );
}
