import { navigate } from '#/routing/navigate';
import { setIsChangeMethodOpen } from '#/store/entities/contraceptiveMethods/contraceptiveMethods';
import type { AppDispatch } from '#/store/ThunkApi';

export type UnlinkedPage = { name: string; open: (dispatch: AppDispatch) => void };

/** Pages that no control of the app opens, by feature. `open` runs once a user is signed in. */
export const UNLINKED_PAGES: UnlinkedPage[] = [
  // Telehealth and medical questionnaires
  { name: 'Telehealth: appointments', open: () => navigate('SCREEN_TELEHEALTH_APPOINTMENTS') },
  {
    name: 'Telehealth: order details',
    open: () => navigate('SCREEN_TELEHEALTH_ORDER_DETAILS', { orderNumber: 1 }),
  },
  { name: 'Telehealth: chat', open: () => navigate('SCREEN_TELEHEALTH_CHAT') },
  { name: 'Telehealth: good news', open: () => navigate('SCREEN_TELEHEALTH_INTRODUCTION_SUCCESS') },

  // Settings
  { name: 'Profile menu', open: () => navigate('SCREEN_PROFILE') },
  { name: 'Addresses & Payment', open: () => navigate('SCREEN_PAYMENT') },
  {
    name: 'Help Centre question',
    open: () =>
      navigate('SCREEN_HELP_CENTRE_QUESTION', {
        questionAnswerPair: {
          question: 'How do I change my usual time?',
          answer: 'Open your profile, choose My Birth Control and press the time.',
        },
      }),
  },
  { name: 'Quick method switch', open: (dispatch) => dispatch(setIsChangeMethodOpen(true)) },

  // Doctor chat and employer edition
  { name: 'Doctor chat survey', open: () => navigate('SCREEN_GET_MORE_MESSAGES_SURVEY') },
  { name: 'Survey or consultation', open: () => navigate('SCREEN_CAN_I_PAY_SURVEY') },
  { name: 'Top-ups not available', open: () => navigate('SCREEN_BUY_MESSAGES') },

  // Notifications and engagement
  { name: 'Achievements', open: () => navigate('SCREEN_ACHIEVEMENTS') },
  { name: 'Review request', open: () => navigate('SCREEN_GREETING_REVIEW') },
  { name: 'Student offer', open: () => navigate('SCREEN_STUDENT_ADVERTISING_LANDING_FIRST') },
  {
    name: 'Student offer in two steps',
    open: () => navigate('SCREEN_STUDENT_ADVERTISING_LANDING_SECOND'),
  },
];
