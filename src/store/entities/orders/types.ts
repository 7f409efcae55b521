import type { RecordId } from '#/store/schema';

/** An order in the web shop. */
export type WcOrder = {
  id: RecordId;
  status: string;
  dateModified?: string;
  /** Among others the app's own order number, under "app-order-id". */
  metaData?: { key: string; value: string }[];
};
