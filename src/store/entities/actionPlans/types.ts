/** What a press on a button of the server's does. */
export type ActionCode =
  | 'SHOW_CHAT'
  | 'SHOW_LOG'
  | 'CHANGE_METHOD'
  | 'NEXT'
  | 'BACK'
  | 'NAVIGATE_TO'
  | 'FORM_SUBMIT_AND_NEXT'
  | 'FORM_SUBMIT_AND_EXIT'
  | 'EXIT'
  | 'CHAT_WITH_DOCTOR'
  | 'BOOK_CONSULTATION'
  | 'SET_ALARM';

/** A button whose wording and effect the server decides. */
export type ActionButton = {
  label: string;
  /** The button's own code, where it is not its action's. */
  value: string;
  /** Goes with a form that the button submits. */
  params?: { type?: string; isNewPack?: boolean };
  userAction: {
    value: ActionCode;
    /** A page or step to go to, or parameters for the route. */
    params?: number | string | Record<string, unknown> | null;
    /** A route by name and screen, or a product that decides alone; as a text, an employer's health need. */
    route?: { route?: string; value?: string; productKey?: string } | string;
  };
};

/** A suggestion for her: a card on Today that leads through questions or to a page. */
export type ActionPlan = {
  value: string;
  label: string;
  type: string;
  icon: string;
  iconType?: string;
  questionnaire: { icon: string; question: string; actions: ActionButton[] }[];
};
