import type { Appointment, DeliveryStep } from '#/records/orders';
import { ORDER_STATUSES, type Order } from './tables';

/** An order with its appointment, as it stands now. */
export type Progress = Order & { appointment?: Appointment; isAppointmentOver: boolean };

export const hasGoods = ({ items }: Order) => items.some(({ kind }) => !kind);
export const hasTest = ({ items }: Pick<Order, 'items'>) =>
  items.some(({ kind }) => kind === 'test');
/** For a call or a test we have to reach her. */
export const needsContact = ({ items }: Pick<Order, 'items'>) =>
  items.some(({ kind, needsCall }) => kind || needsCall);

/** For an order with mini pills: as another method, the app would judge their stricter times wrongly. */
export const miniPillAdvice = ({ items }: Order) =>
  items.some(({ name }) => /mini pill/i.test(name))
    ? 'When you start your mini pill, choose "Mini Pill" as your method under My Birth Control. It must be taken more punctually than other pills.'
    : '';

/** Calls alone are completed once their time has passed; goods and tests, when someone says so. */
export function progressOf(order: Order, booked: Appointment | undefined, now: Date): Progress {
  if (!booked || booked.endTime > now.toISOString()) {
    return { ...order, appointment: booked, isAppointmentOver: false };
  }
  const notes = ['This is over. If you missed it, please tell our care team.'];
  const progress = { ...order, appointment: { ...booked, notes }, isAppointmentOver: true };
  const isCompleted = order.status === 'processing' && !hasGoods(order) && !hasTest(order);
  return isCompleted
    ? { ...progress, status: 'completed', dateModified: booked.endTime }
    : progress;
}

/** When she still has to attend something, or a time after every appointment. */
const nextStartOf = ({ appointment, isAppointmentOver }: Progress) =>
  appointment && !isAppointmentOver ? appointment.startTime : '9999';

/** The next appointment comes first, whatever she has ordered since. */
export const compareOrders = (a: Progress, b: Progress) =>
  nextStartOf(a).localeCompare(nextStartOf(b)) || b.dateModified.localeCompare(a.dateModified);

function describeReceived(order: Progress) {
  if (hasGoods(order)) return 'We get your order ready.';
  return order.appointment ? 'Your place is booked.' : 'Our care team has your order.';
}

function describeAppointment({ appointment, isAppointmentOver }: Progress) {
  if (!appointment) return 'Our care team contacts you to agree on a time.';
  return isAppointmentOver ? 'This is over.' : 'At the time that you booked.';
}

/** The steps follow what was ordered: goods, a test or a call. */
export function stepsOf(order: Progress): DeliveryStep[] {
  const reached = ORDER_STATUSES.indexOf(order.status);
  const steps = [
    {
      label: 'Order received',
      description: describeReceived(order),
      isActive: true,
    },
    (order.appointment || needsContact(order)) && {
      label:
        order.appointment?.title ?? (hasTest(order) ? 'Sample collection' : 'Call from a doctor'),
      description: describeAppointment(order),
      isActive: reached > 0 || order.isAppointmentOver,
    },
    hasTest(order) && {
      label: 'Results',
      description: 'A doctor reviews them and tells you what they mean.',
      isActive: reached > 1,
    },
    hasGoods(order) && {
      label: 'On its way',
      description: 'We send it in plain packaging.',
      isActive: reached > 0,
    },
    hasGoods(order) && {
      label: 'Delivered',
      description: `We bring it to your address. ${miniPillAdvice(order)}`.trim(),
      isActive: reached > 1,
    },
  ];
  return steps.flatMap((step) => step || []);
}
