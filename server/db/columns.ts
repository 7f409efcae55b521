import { integer, text } from 'drizzle-orm/sqlite-core';

/** Ids are never reused, so the app can't mistake a new record for a deleted one. */
export const primaryId = () => integer().primaryKey({ autoIncrement: true });

export const flag = () => integer({ mode: 'boolean' }).notNull().default(false);

export const json = <Value>() => text({ mode: 'json' }).$type<Value>();
