import { useNavigation } from '@react-navigation/native';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useNotification } from '#/hooks/useNotification';
import { useParams } from '#/hooks/useParams';
import { rememberPage } from '#/routing/navigate';
import type { RouteParams } from '#/routing/routes';
import { useAppDispatch } from '#/store';
import { addMessageNFWMisc } from '#/store/entities/employer/chats';
import { requestOK } from '#/store/results';
import { appointmentGreeting } from '../chat/greeting';
import {
  openChat,
  openConciergeChat,
  openProviderChat,
  toAppointmentRequest,
} from '../chat/openChat';

type Route = 'SCREEN_NFW_GET_CARE_SERVICE_DETAILS';

function ServiceDetails({ serviceData: service, categoryData: need }: RouteParams[Route]) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const { addMessage } = useNotification();
  const { isBusy, run } = useBusy();

  async function requestAppointment() {
    // A press can still arrive while the chat is sliding in.
    if (!navigation.isFocused()) return;
    const isPageOpen = rememberPage();
    const data = toAppointmentRequest(need, service);
    const sent = await dispatch(addMessageNFWMisc({ data }));
    if (!requestOK(sent, addMessageNFWMisc)) return;
    if (!isPageOpen()) {
      addMessage('Your appointment request has been sent', { type: 'success' });
      return;
    }
    openChat({
      conversationId: sent.payload.conversationId,
      defaultMsg: appointmentGreeting(service.title, need.title),
    });
  }

  return (
    <LandscapePage
      // Far from the list's rows: a second press there must not request anything.
      footer={
        <FadeIn duration={500}>
          <ToggleButton
            title="Request appointment"
            description="We’ll match you with a provider within our network"
            loading={isBusy}
            onPress={() => run(requestAppointment)}
          />
        </FadeIn>
      }
    >
      <FadeIn duration={500}>
        <Text role="heading" variant="title" textAlign="center" my={4} text={service.title} />
        <Text textAlign="center" color={color.textSecondary} mb={6} text={service.content} />
        <ToggleButton
          title="Start a text chat"
          description={`Get quick guidance from a ${service.title}\nvia the Nolu app`}
          onPress={() => openProviderChat(need, service)}
        />
        <ToggleButton
          title="Speak with concierge team"
          description="We’ll guide you on providers, services & next steps"
          onPress={() => openConciergeChat(need, service)}
        />
      </FadeIn>
    </LandscapePage>
  );
}

/** One service, and the three ways to get it. */
export function GetCareServiceDetailsScreen() {
  const params = useParams<Route>();
  return params ? <ServiceDetails {...params} /> : <LandscapePage />;
}
