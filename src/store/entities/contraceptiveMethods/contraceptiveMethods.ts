import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { RecordId } from '#/records/RecordId';
import type { MethodRecord } from '#/records/users';
import { ENDPOINTS } from '#/store/endpoints';
import { registerSlice } from '#/store/registerSlice';
import { createSchema } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';

const contMethodSchema = createSchema<MethodRecord & { id: RecordId }>('contMethods');

/** Switches her method without asking how she uses it. */
export const updateContraceptiveMethod = new ThunkApi('contraceptiveMethod', contMethodSchema).put<{
  data: { contMethodKey: string };
}>(ENDPOINTS.CONTRACEPTIVE_METHODS, '', { requestConfig: { isIdempotent: true } });

const slice = createSlice({
  name: 'contraceptiveMethods',
  initialState: { isChangeMethodOpen: false },
  reducers: {
    setIsChangeMethodOpen(state, { payload }: PayloadAction<boolean>) {
      state.isChangeMethodOpen = payload;
    },
  },
});

export const { setIsChangeMethodOpen } = slice.actions;
export const selectContraceptiveMethods = registerSlice(slice);
