import type { ReactElement } from 'react';
import {
  PageStack,
  questionnaireOptions,
  type StackPages,
  withoutHeader,
  withoutTitle,
} from '#/components/shared/stack/PageStack';
import { questionLayout } from '#/components/shared/stack/questionLayout';
import { METHOD_KEY_NAVIGATE } from '#/constants/medicalServices';
import { AppointmentScreen } from './booking/AppointmentScreen';
import { MDQWebview } from './MDQWebview';
import { ProfileScreen } from './profile/ProfileScreen';
import { QuestionScreen } from './QuestionScreen';
import { SorryScreen } from './SorryScreen';
import { StartScreen } from './StartScreen';
import type { Service } from './services/Service';
import { SERVICES } from './services/services';

const componentOf = (element: ReactElement) => () => element;

const questionOf = (element: ReactElement) => ({
  component: componentOf(element),
  layout: questionLayout,
});

const stackOf = (pages: StackPages) => ({
  component: componentOf(<PageStack pages={pages} screenOptions={questionnaireOptions} />),
  options: withoutHeader,
});

function pagesOf(service: Service) {
  const pages: StackPages = {
    [service.start]: { component: componentOf(<StartScreen service={service} />) },
    [service.profile.route]: questionOf(<ProfileScreen service={service} />),
  };
  for (const step of service.steps) {
    pages[step.route] = questionOf(<QuestionScreen service={service} step={step} />);
  }
  return pages;
}

const PAGES: StackPages = {
  ...Object.fromEntries(
    Object.values(SERVICES).map((service) => [
      METHOD_KEY_NAVIGATE[service.methodKey],
      stackOf(pagesOf(service)),
    ]),
  ),
  STACK_APPOINTMENT: stackOf({ SCREEN_APPOINTMENT: { component: AppointmentScreen } }),
  SCREEN_MDQ_SORRY: { component: SorryScreen, options: withoutHeader },
  SCREEN_MDQ_WEBVIEW: { component: MDQWebview, options: withoutTitle },
};

export const MedicalQuestionnairesNavigator = () => <PageStack pages={PAGES} />;
