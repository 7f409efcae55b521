export type RecordId = string | number;

export type Normalized<T> = {
  /** The record's id, or the ids of a list in the order of the answer. */
  result: RecordId | RecordId[];
  entities: Record<string, Record<RecordId, T>>;
};

type SchemaOptions<T> = {
  /** The field that names a record; `id` unless given. */
  idAttribute?: keyof T & string;
  /** The fields that are kept; all unless given. */
  whiteListFields?: readonly (keyof T & string)[];
  /** Fields worked out once, when the record arrives. */
  getAccessors?: (record: T) => Partial<T>;
};

export type EntitySchema<T> = {
  entityKey: string;
  idOf(record: T): RecordId;
  normalize(data: T | T[]): Normalized<T>;
};

/** Describes the records of a family as the server sends them, and makes tables of them. */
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
