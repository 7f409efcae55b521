import { isEmployee } from '../accounts/accounts';
import type { Account } from '../accounts/tables';
import { notFound } from '../http/errors';

/** Endpoint options under which the endpoint does not exist for anyone but an employee. */
export const employeesOnly = {
  async prepare({ account }: { account: Account }) {
    if (!isEmployee(account)) throw notFound('This page');
  },
};
