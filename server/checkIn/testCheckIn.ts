import type { CheckIn } from '#/records/checkIn';
import type { TestServer } from '../testServer';

/** Answers the check-in, if one is due: she took every pill. */
export async function tookEveryPill({ request }: TestServer, contraceptiveMethodKey: string) {
  const method = { contraceptiveMethodKey };
  const { data } = await request<CheckIn>('POST', '/user-questionnaires', method);
  const selectedOptions = data.options?.map(({ value }) => value);
  await request('POST', '/user-questionnaires/answer', { ...method, selectedOptions });
}
