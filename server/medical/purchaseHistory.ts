import { and, desc, eq, isNotNull, like } from 'drizzle-orm';
import type { Context } from '../db/store';
import { birthControlOrderedBy } from '../orders/orders';
import { checkouts } from '../shop/tables';
import { addDays } from '../time/days';
import { findPack } from './medications';
import type { PurchaseHistory } from './services/MedicalService';
import { bookings, submissions } from './tables';

const PRESCRIPTION_DAYS = 365;

/** A prescription dates from her last birth-control appointment, else from her first order. */
export async function purchaseHistoryOf(
  { db, now }: Context,
  accountId: number,
): Promise<PurchaseHistory> {
  const purchases = await birthControlOrderedBy(db, accountId);
  const [last] = purchases;
  if (!last) return { hasOldPrescription: false };

  const appointments = await db
    .select({ orderId: checkouts.orderId, startTime: bookings.startTime })
    .from(bookings)
    .innerJoin(submissions, eq(submissions.id, bookings.submissionId))
    .innerJoin(checkouts, eq(checkouts.id, bookings.checkoutId))
    .where(
      and(
        eq(submissions.accountId, accountId),
        like(submissions.methodKey, 'BIRTH_CONTROL%'),
        isNotNull(checkouts.orderId),
      ),
    )
    .orderBy(desc(bookings.startTime));
  const prescribedAt = appointments[0]?.startTime ?? purchases.at(-1)?.dateCreated ?? '';

  const upcoming = appointments.filter(({ startTime }) => (startTime ?? '') > now.toISOString());
  const isUnreviewed = purchases.every((purchase) =>
    upcoming.some(({ orderId }) => orderId === purchase.orderId),
  );

  return {
    isUnreviewed,
    lastPurchase: { id: last.productCode, name: findPack(last.productCode)?.name ?? last.name },
    hasOldPrescription: prescribedAt < addDays(now, -PRESCRIPTION_DAYS).toISOString(),
  };
}
