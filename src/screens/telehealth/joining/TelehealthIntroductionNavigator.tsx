import {
  type GuestPagesProps,
  PageStack,
  type StackPages,
  withoutHeader,
} from '#/components/shared/stack/PageStack';
import { useAppSelector } from '#/store';
import { selectUserTelehealths } from '#/store/entities/telehealth/userTelehealths';
import { TelehealthIntroductionScreen } from './TelehealthIntroductionScreen';
import { TelehealthIntroOops } from './TelehealthIntroOops';
import { TelehealthIntroStart } from './TelehealthIntroStart';
import { TelehealthIntroSuccess } from './TelehealthIntroSuccess';
import { TelehealthIntroUnderage } from './TelehealthIntroUnderage';

const options = withoutHeader;

const WELCOME: StackPages = {
  SCREEN_TELEHEALTH_INTRODUCTION: { component: TelehealthIntroductionScreen, options },
};

const PAGES: StackPages = {
  SCREEN_TELEHEALTH_INTRODUCTION_START: { component: TelehealthIntroStart, options },
  SCREEN_TELEHEALTH_INTRODUCTION_UNDERAGE: { component: TelehealthIntroUnderage, options },
  SCREEN_TELEHEALTH_INTRODUCTION_OOPS: { component: TelehealthIntroOops, options },
  SCREEN_TELEHEALTH_INTRODUCTION_SUCCESS: { component: TelehealthIntroSuccess, options },
};

/** The joining pages. A user who already has a record starts at the form. */
export function TelehealthIntroductionNavigator({ guestPages }: GuestPagesProps) {
  const hasRecord = useAppSelector((state) => Boolean(selectUserTelehealths(state).data.id));
  return <PageStack pages={{ ...(!hasRecord && WELCOME), ...PAGES, ...guestPages }} />;
}
