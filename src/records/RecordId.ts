export type RecordId = string | number;
