import { and, eq, inArray, type SQL, type SQLWrapper, sql } from 'drizzle-orm';
import type { SQLiteColumn, SQLiteTable } from 'drizzle-orm/sqlite-core';
import { singularOf } from '#/utils/text';
import type { Db } from './store';

/** Keeps a statement below SQLite's limit of bound values. */
const ROWS_PER_INSERT = 500;

/** Inserts any number of rows, or none, in few statements. */
export async function insertAll<Table extends SQLiteTable>(
  db: Db,
  table: Table,
  rows: Table['$inferInsert'][],
) {
  for (let start = 0; start < rows.length; start += ROWS_PER_INSERT) {
    await db.insert(table).values(rows.slice(start, start + ROWS_PER_INSERT));
  }
}

/** A table whose rows belong to accounts. */
export type OwnedTable = SQLiteTable & { id: SQLiteColumn; accountId: SQLiteColumn };

/** The condition that a row has one of these ids and belongs to this account. */
export const isOwnRow = (table: OwnedTable, accountId: number, ...ids: number[]) =>
  and(inArray(table.id, ids), eq(table.accountId, accountId));

/** SQLite limits how deep a condition can be. */
const MAX_WORDS = 50;

/** The condition that each word of the search matches, in any order and place. */
export const everyWord = (search = '', matches: (word: string) => SQL | undefined) =>
  and(
    ...search
      .split(/\s+/)
      .filter(Boolean)
      .slice(0, MAX_WORDS)
      .map((word) => matches(singularOf(word))),
  );

/** A text as searches compare it: without capitals, and without apostrophes, which phones write as "’". */
export const searchable = (text: SQLWrapper | string) =>
  sql`lower(replace(replace(${text}, '''', ''), '’', ''))`;

/** Search in which "%" and "_" are ordinary characters. */
export const contains = (column: SQLWrapper, search: string) =>
  sql`instr(${searchable(column)}, ${searchable(search)}) > 0`;
