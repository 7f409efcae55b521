/*
 * Answers with the period plans when the call asks about periods, and otherwise with plans chosen
 * by method, the latest method's protection and the country.
 */
import type { Api } from '../api';
import { periodPlans, plansFor } from '../rules/actionPlans';
import { asksForPeriods, trackingOf } from '../tracking';

export function actionPlans(api: Api) {
  api.get('/action-plans', (call) => {
    if (asksForPeriods(call)) return periodPlans();
    const { method, methods } = trackingOf(call);
    const { protection } = methods.at(-1)?.assessment.verdict ?? {};
    return plansFor({ method, protection, country: call.account.profile.country });
  });
}
