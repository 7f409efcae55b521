import { and, eq } from 'drizzle-orm';
import { z } from 'zod';
import type { LoggableItem, MethodItem } from '#/records/methodItems';
import type { Api, Call } from '../http/api';
import { instant, optional } from '../http/schemas';
import { toPastInstant } from '../tracking/routes/activityLogs';
import { isMethodKey } from '../tracking/rules/methods';
import { BENEFITS, SYMPTOMS } from './catalogue';
import { benefitLogs, hiddenItems, symptomLogs } from './tables';

// Every method offers the whole catalogue, so a method's record has the id of its item.
const CATALOGUES = { symptom: SYMPTOMS, benefit: BENEFITS };
type Kind = keyof typeof CATALOGUES;

const MAX_ITEMS = 100;

const methodParams = z.object({
  key: z.string().refine((key) => isMethodKey(key) || key === 'PERIOD_TRACKER'),
});

const idIn = (items: readonly LoggableItem[]) =>
  z.literal(
    items.map(({ id }) => id),
    'Choose from the list',
  );

const idsIn = (items: readonly LoggableItem[]) =>
  z
    .array(idIn(items))
    .min(1, 'Choose at least one')
    .max(MAX_ITEMS)
    .transform((ids) => [...new Set(ids)]);

const activityAt = optional(instant('Choose when it happened'));
const newSymptomLogs = z.object({ activityAt, symptomIds: idsIn(SYMPTOMS) });
const newBenefitLogs = z.object({ activityAt, benefitIds: idsIn(BENEFITS) });

const isHidden = z.boolean();
const CHANGES = {
  symptom: z
    .object({ contraceptiveMethodSymptomId: idIn(SYMPTOMS), isHidden })
    .transform((change) => ({ ...change, itemId: change.contraceptiveMethodSymptomId })),
  benefit: z
    .object({ contraceptiveMethodBenefitId: idIn(BENEFITS), isHidden })
    .transform((change) => ({ ...change, itemId: change.contraceptiveMethodBenefitId })),
};

const isOwn = ({ account }: Call, kind: Kind) =>
  and(eq(hiddenItems.accountId, account.id), eq(hiddenItems.kind, kind));

async function loadItems(call: Call, kind: Kind): Promise<MethodItem[]> {
  const hidden = await call.db.select().from(hiddenItems).where(isOwn(call, kind));
  return CATALOGUES[kind].map((item) => ({
    id: item.id,
    isHidden: hidden.some(({ itemId }) => itemId === item.id),
    [kind]: item,
  }));
}

function catalogueRoutes(api: Api, kind: Kind) {
  const resource = `contraceptive-method-${kind}`;
  const changes = z.object({ data: z.array(CHANGES[kind]).max(MAX_ITEMS) });

  api.get(`/contraceptive-method/:key/${resource}`, { params: methodParams }, (call) =>
    loadItems(call, kind),
  );

  api.put(`/${resource}/visibility`, { body: changes }, async (call) => {
    const { db, account, body } = call;
    for (const { itemId, isHidden } of body.data) {
      await db.delete(hiddenItems).where(and(isOwn(call, kind), eq(hiddenItems.itemId, itemId)));
      if (isHidden) await db.insert(hiddenItems).values({ accountId: account.id, kind, itemId });
    }
    const items = await loadItems(call, kind);
    return items.filter(({ id }) => body.data.some(({ itemId }) => itemId === id));
  });
}

/** The lists of symptoms and benefits, their visibility, and new logs of them. */
export function itemRoutes(api: Api) {
  catalogueRoutes(api, 'symptom');
  catalogueRoutes(api, 'benefit');

  const symptomAddition = { body: newSymptomLogs, creates: symptomLogs };
  api.post('/user-symptom-log/mass-store', symptomAddition, ({ db, account, body, now, zone }) => {
    const log = { accountId: account.id, activityAt: toPastInstant(body.activityAt, now), zone };
    const rows = body.symptomIds.map((symptomId) => ({ ...log, symptomId }));
    return db.insert(symptomLogs).values(rows).returning({ id: symptomLogs.id });
  });

  const benefitAddition = { body: newBenefitLogs, creates: benefitLogs };
  api.post('/user-benefit-log/mass-store', benefitAddition, ({ db, account, body, now, zone }) => {
    const log = { accountId: account.id, activityAt: toPastInstant(body.activityAt, now), zone };
    const rows = body.benefitIds.map((benefitId) => ({ ...log, benefitId }));
    return db.insert(benefitLogs).values(rows).returning({ id: benefitLogs.id });
  });
}
