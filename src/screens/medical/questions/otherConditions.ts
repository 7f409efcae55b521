import { NO, YES } from '../answers';
import { TALL_TEXT_HEIGHT } from '../controls/TextAnswer';
import { choice } from './choice';
import { checkedOnNext, combine, when } from './combine';
import { notes } from './notes';
import { ownWords } from './ownWords';

/** Whether she has other conditions, with details for yes and the entry's descriptions for no. */
export const otherConditions = (maximum?: number) =>
  combine(
    choice('selectedOptions'),
    when(
      'selectedOptions',
      YES,
      checkedOnNext(ownWords('medicationsTaking', { maximum, height: TALL_TEXT_HEIGHT })),
    ),
    when('selectedOptions', NO, notes),
  );
