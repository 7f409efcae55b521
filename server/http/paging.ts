import { count, sql } from 'drizzle-orm';
import type { SQLiteSelect } from 'drizzle-orm/sqlite-core';
import type { Db } from '../db/store';

export type PageQuery = { page: number; limit: number };

function paginatorOf(totalItems: number, { page, limit }: PageQuery) {
  const totalPages = Math.ceil(totalItems / limit);
  return {
    page,
    currentPage: page,
    itemFrom: Math.min((page - 1) * limit + 1, totalItems),
    itemTo: Math.min(page * limit, totalItems),
    limit,
    nextPage: page < totalPages ? page + 1 : 0,
    previousPage: page - 1,
    totalItems,
    totalPages,
  };
}

export type Paginator = ReturnType<typeof paginatorOf>;

/** One page of a list. An endpoint that returns one responds with `data` and `paginator`. */
export class Page<T> {
  constructor(
    readonly items: T[],
    readonly paginator: Paginator,
  ) {}

  map<U>(convert: (item: T, index: number) => U) {
    return this.withItems(this.items.map(convert));
  }

  withItems<U>(items: U[]) {
    return new Page(items, this.paginator);
  }
}

export function pageOf<T>(items: readonly T[], query: PageQuery) {
  const { page, limit } = query;
  return new Page(items.slice((page - 1) * limit, page * limit), paginatorOf(items.length, query));
}

/** Pages in SQL: `selectPage(db, db.select().from(orders).where(…).orderBy(…).$dynamic(), query)`. */
export async function selectPage<Select extends SQLiteSelect<string | undefined, 'async'>>(
  db: Db,
  select: Select,
  query: PageQuery,
): Promise<Page<Select['_']['result'][number]>> {
  // With an order of its own, SQLite leaves out that of the rows.
  const total = await db
    .select({ count: count() })
    .from(select.as('matches'))
    .orderBy(sql`1`)
    .get();
  const items = await select.limit(query.limit).offset((query.page - 1) * query.limit);
  return new Page(items, paginatorOf(total?.count ?? 0, query));
}

const toSnakeCase = (paginator: Paginator) =>
  Object.fromEntries(
    Object.entries(paginator).map(([key, value]) => [
      key.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`),
      value,
    ]),
  );

/** Wraps what an endpoint returned in the response envelope. */
export function toResponseBody(result: unknown, { isSnakeCase = false } = {}) {
  if (!(result instanceof Page)) return { data: result ?? {}, message: '', status: '200' };
  const paginator = isSnakeCase ? toSnakeCase(result.paginator) : result.paginator;
  return { data: result.items, paginator, message: '', status: '200' };
}
