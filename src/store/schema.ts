import type { RecordId } from '#/records/RecordId';

export type Normalized<T> = {
  /** The record's id, or the ids of a list in response order. */
  result: RecordId | RecordId[];
  entities: Record<string, Record<RecordId, T>>;
};

type SchemaOptions<T> = {
  /** The id field; `id` by default. */
  idAttribute?: keyof T & string;
  /** The fields to keep; all by default. */
  whiteListFields?: readonly (keyof T & string)[];
  /** Derived fields, and defaults for what another server may leave out. */
  getAccessors?: (record: T) => Partial<T>;
};

export type EntitySchema<T> = {
  entityKey: string;
  idOf(record: T): RecordId;
  normalize(data: T | T[]): Normalized<T>;
};

/** Creates the schema that normalises a family's records. */
export function createSchema<T extends object>(
  entityKey: string,
  { idAttribute = 'id' as keyof T & string, whiteListFields, getAccessors }: SchemaOptions<T> = {},
): EntitySchema<T> {
  const idOf = (record: T) => record[idAttribute] as RecordId;

  function toStored(record: T): T {
    const kept = whiteListFields
      ? (Object.fromEntries(
          whiteListFields.filter((field) => field in record).map((field) => [field, record[field]]),
        ) as T)
      : record;
    return getAccessors ? { ...kept, ...getAccessors(kept) } : kept;
  }

  return {
    entityKey,
    idOf,
    normalize(data) {
      const records = Array.isArray(data) ? data : [data];
      const table = Object.fromEntries(records.map((record) => [idOf(record), toStored(record)]));
      return {
        result: Array.isArray(data) ? data.map(idOf) : idOf(data),
        entities: records.length > 0 ? { [entityKey]: table } : {},
      };
    },
  };
}
