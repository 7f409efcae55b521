import { z } from 'zod';
import { ALLOWED_COUNTRY_LIST, USA_COUNTRY } from '#/constants/countries';
import { isEmployee } from '../accounts/accounts';
import type { Api } from '../http/api';
import { invalid } from '../http/errors';
import { text } from '../http/schemas';
import { isWeakenedOn } from '../tracking/rules/medicines';
import { isPeriodView, loadTracking, medicinesOf, viewQuery } from '../tracking/tracking';
import { hasProducts } from './buttons';
import { MEDICATION_PLAN, PLANS } from './plans';
import { plansFor } from './plansFor';
import { shopNowItems } from './shopNow';
import { finishedPlans } from './tables';

const finishedPlan = z.object({ params: z.object({ type: text(100) }) });
const shopQuery = z.object({ countryCode: text(2) });

export function actionPlanRoutes(api: Api) {
  api.get('/action-plans', { query: viewQuery }, async (call) => {
    const tracking = await loadTracking(call);
    const { method, methods, days, emergencyPills, records, toLocal, today, now } = tracking;
    const { account } = call;
    const { country = '' } = account.profile;
    const medicines = medicinesOf(records, toLocal);
    const unprotectedSex = records.logs
      .filter(({ value }) => value === 'ACTIVITY_LOG_UNPROTECTED_SEX')
      .map(({ activityAt }) => toLocal(activityAt));
    return plansFor({
      isPeriodView: isPeriodView(call),
      method,
      assessment: methods.at(-1)?.assessment,
      days,
      emergencyPills,
      today,
      hoursSinceSex: now - Math.max(...unprotectedSex),
      hasInterferingMedicine: isWeakenedOn(today, medicines),
      isWeakened:
        method && method !== 'PERIOD_TRACKER' ? isWeakenedOn(today, medicines, method) : undefined,
      hasDoctors: ALLOWED_COUNTRY_LIST.includes(country) || isEmployee(account),
      isEmployee: isEmployee(account),
      hasProducts: hasProducts(account),
    });
  });

  api.post('/user-action-plans', { body: finishedPlan }, async (call) => {
    const { db, account, body, now, zone } = call;
    const { type } = body.params;
    const plan = [MEDICATION_PLAN, ...PLANS].find(({ value }) => value === type);
    if (!plan) throw invalid('There is no such action plan');
    const { label, icon } = plan;
    await db
      .insert(finishedPlans)
      .values({ accountId: account.id, activityAt: now.toISOString(), zone, type, label, icon });
  });

  api.get('/shop-now', { query: shopQuery }, async ({ query, origin }) =>
    query.countryCode === USA_COUNTRY ? shopNowItems(origin) : [],
  );
}
