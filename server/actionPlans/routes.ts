import type { Api } from '../http/api';
import { isPeriodView, loadTracking, viewQuery } from '../tracking/tracking';
import { periodPlans, plansFor } from './rules';

export function actionPlanRoutes(api: Api) {
  api.get('/action-plans', { query: viewQuery }, async (call) => {
    if (isPeriodView(call)) return periodPlans();
    const { method, methods } = await loadTracking(call);
    const { protection } = methods.at(-1)?.assessment.verdict ?? {};
    return plansFor({ method, protection, country: call.account.profile.country });
  });
}
