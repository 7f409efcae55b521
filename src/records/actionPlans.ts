import type { IconName } from '#/constants/IconName';

/** The action codes of server-defined buttons. */
export type ActionCode =
  | 'SHOW_CHAT'
  | 'SHOW_LOG'
  | 'CHANGE_METHOD'
  | 'CHANGE_USAGE'
  | 'NEXT'
  | 'BACK'
  | 'NAVIGATE_TO'
  | 'FORM_SUBMIT_AND_NEXT'
  | 'FORM_SUBMIT_AND_EXIT'
  | 'EXIT'
  | 'CHAT_WITH_DOCTOR'
  | 'BOOK_CONSULTATION'
  | 'SET_ALARM';

export type UserAction = {
  value: ActionCode;
  /** A page or step index, a questionnaire key, or parameters for the route. */
  params?: number | string | Record<string, unknown> | null;
  /** A route with its nested screen, or a product key; a string is the id of a Get Care health need. */
  route?: { route?: string; value?: string; productKey?: string } | string;
};

/** A button whose label and effect the server decides. */
export type ActionButton = {
  label: string;
  /** The button's own code. It usually repeats the action code. */
  value: string;
  /** Sent with the form that the button submits. */
  params?: {
    type?: string;
    isNewPack?: boolean;
    isUlipristal?: boolean;
    isSamePill?: boolean;
    isNewOne?: boolean;
    isPlacebo?: boolean;
  };
  userAction?: UserAction;
  /** Shown lighter than the page's main buttons. */
  isSecondary?: boolean;
};

/** A card on Today that leads through questions or to a screen. */
export type ActionPlan = {
  value: string;
  label: string;
  type: string;
  icon: IconName;
  iconType?: string;
  questionnaire: { icon: IconName; question: string; actions: ActionButton[] }[];
  /** The index of the page with which it ends, unless a button leads to one after it. */
  endsAt?: number;
};

/** A product card of the "Shop Now" row. */
export type ShopNowItem = {
  name: string;
  description: string;
  icon?: IconName;
  backgroundColor?: string;
  link: string;
};
