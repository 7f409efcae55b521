import { isEmployee } from '../accounts/accounts';
import type { Feature } from '../http/feature';
import { picturePath } from '../media/picturePath';
import { appointmentRoutes } from './appointments';
import { careRoutes } from './careRoutes';
import { insightRoutes } from './insightRoutes';
import { seedEmployer } from './seeds';

const COMPANY_NAME = 'Kingfisher Bay Design';
const COMPANY_LOGO = picturePath('cutout', ['ph:bird', 'jade']);

/** Employees' messages come in through the doctor chat's routes, which hand them to `chats.ts`. */
export const employerFeature: Feature = {
  routes: {
    main(api) {
      careRoutes(api);
      appointmentRoutes(api);
      insightRoutes(api);
    },
  },
  seed: seedEmployer,
  userFields: ({ origin }, account) =>
    isEmployee(account) ? { company: { name: COMPANY_NAME, logo: origin + COMPANY_LOGO } } : {},
};
