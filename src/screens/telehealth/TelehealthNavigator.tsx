import { createContext, use } from 'react';
import { Page } from '#/components/elements/layout/Page';
import { FetchStatus } from '#/components/shared/FetchStatus';
import {
  type GuestPagesProps,
  PageStack,
  type StackPages,
  withoutHeader,
} from '#/components/shared/stack/PageStack';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import {
  fetchUserTelehealths,
  selectUserTelehealths,
} from '#/store/entities/telehealth/userTelehealths';
import { TelehealthHomeScreen } from './home/TelehealthHomeScreen';
import { TelehealthIntroductionNavigator } from './joining/TelehealthIntroductionNavigator';
import { useLinkedPage } from './joining/useLinkedPage';
import { TelehealthOrderStatusScreen } from './orders/TelehealthOrderStatusScreen';
import { TelehealthProductScreen } from './products/TelehealthProductScreen';
import { TelehealthProductsScreen } from './products/TelehealthProductsScreen';
import { UTInIntimateCareProduct } from './products/UTInIntimateCareProduct';
import { TelehealthAppointmentsScreen } from './samples/TelehealthAppointmentsScreen';
import { TelehealthChatScreen } from './samples/TelehealthChatScreen';
import { TelehealthOrderDetailsScreen } from './samples/TelehealthOrderDetailsScreen';
import { getIsHomeOpen } from './selectors';

export { TelehealthDemoIntroOne } from './demo/TelehealthDemoIntroOne';
export { TelehealthDemoIntroTwo } from './demo/TelehealthDemoIntroTwo';
export { TelehealthMyPlan } from './demo/TelehealthMyPlan';
export { TelehealthOrderWooCommerce } from './orders/TelehealthOrderWooCommerce';
export { TelehealthOrderStatusScreen, TelehealthProductScreen };

/** Both stacks hold the history page, and a screen takes no props. */
const GuestPagesContext = createContext<StackPages>({});
const Introduction = () => <TelehealthIntroductionNavigator guestPages={use(GuestPagesContext)} />;

const INTRODUCTION: StackPages = {
  STACK_TELEHEALTH_INTRODUCTION: { component: Introduction, options: withoutHeader },
};

const HOME: StackPages = {
  SCREEN_TELEHEALTH: { component: TelehealthHomeScreen, options: withoutHeader },
};

const MEMBER_PAGES: StackPages = {
  SCREEN_TELEHEALTH_PRODUCTS: { component: TelehealthProductsScreen, options: withoutHeader },
  SCREEN_TELEHEALTH_PRODUCT: { component: TelehealthProductScreen, options: withoutHeader },
  SCREEN_TELEHEALTH_APPOINTMENTS: {
    component: TelehealthAppointmentsScreen,
    options: { title: 'Your Appointments' },
  },
  SCREEN_TELEHEALTH_ORDER_DETAILS: {
    component: TelehealthOrderDetailsScreen,
    options: { title: 'Order Details' },
  },
  SCREEN_TELEHEALTH_ORDER_STATUS: {
    component: TelehealthOrderStatusScreen,
    options: { title: 'Order Status' },
  },
  SCREEN_TELEHEALTH_CHAT: { component: TelehealthChatScreen, options: { title: 'Chat with us!' } },
  SCREEN_STI_INTIMATE_CARE_PRODUCT: { component: UTInIntimateCareProduct, options: withoutHeader },
};

function MembershipStatus() {
  const dispatch = useAppDispatch();
  const { loading: isLoading = false } = useRequestState(fetchUserTelehealths);
  const retry = () => dispatch(fetchUserTelehealths());
  return (
    <Page unsafe={false}>
      <FetchStatus
        fetch={{ isLoading, hasFailed: !isLoading, retry }}
        failedText="We couldn't load telehealth."
      />
    </Page>
  );
}

/** The Telehealth tab. It opens on the home where that exists, and on the joining pages otherwise. */
export function TelehealthNavigator({ guestPages }: GuestPagesProps) {
  const isHomeOpen = useAppSelector(getIsHomeOpen);
  const isChecked = useAppSelector((state) => selectUserTelehealths(state).data.isChecked);
  const isLoaded = useAppSelector((state) => selectUserTelehealths(state).isLoaded);
  useLinkedPage(MEMBER_PAGES, isLoaded && !isChecked);
  // Without the member's pages the stack would drop a link to one, and ask her to join.
  if (!isLoaded) return <MembershipStatus />;

  return (
    <GuestPagesContext value={guestPages}>
      <PageStack
        pages={{
          ...(isHomeOpen && HOME),
          ...INTRODUCTION,
          ...(isChecked && { ...MEMBER_PAGES, ...guestPages }),
        }}
      />
    </GuestPagesContext>
  );
}
