import type { MessagePackage } from '#/records/doctorChats';
import { createFamily } from '#/store/createFamily';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { upsertManyMutably } from '#/store/sources';
import { ThunkApi } from '#/store/ThunkApi';

const schema = createSchema<MessagePackage>('messagePackages');

export const fetchMessagePackages = new ThunkApi('messagePackage', schema).fetch<{
  country?: string;
}>(DOCTOR_CHATS_ENDPOINT.MESSAGE_PACKAGES, '', {
  fixedParams: { source: 'LIST_MESSAGE_PACKAGE', order_by: 'price', order_direction: 'asc' },
});

const packages = createFamily({
  key: 'messagePackages',
  schema,
  sources: ['LIST_MESSAGE_PACKAGE'],
  storedFrom: [fetchMessagePackages],
  merge: upsertManyMutably,
  reducers: {
    clearSourceMessagePackages({ sources }) {
      sources.LIST_MESSAGE_PACKAGE = { allIds: [] };
    },
  },
});

export const { clearSourceMessagePackages } = packages.actions;
export const { LIST_MESSAGE_PACKAGE: getMessagePackages } = packages.lists;
