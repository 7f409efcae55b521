import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type * as tutorialTypes from '#/constants/tutorials';
import type { RecordId } from '#/records/RecordId';
import { ENDPOINTS } from '#/store/endpoints';
import { fetchCurrentUserInfo } from '#/store/entities/users/users';
import { registerSlice } from '#/store/registerSlice';
import { requestOK } from '#/store/results';
import { createSchema } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';

/** Whether Today's tour may start for users who have to wait for it. The user record says which tours are due. */
type TutorialsState = {
  todayTutorial: {
    isShowing: boolean;
    /** The tour of the employers' edition. */
    isShowingNFW: boolean;
  };
};

type Finished = { data: { type: (typeof tutorialTypes)[keyof typeof tutorialTypes] } };

const api = new ThunkApi('tutorial', createSchema<{ id: RecordId }>('tutorials'));

const updateTutorial = api.post<Finished>(ENDPOINTS.TUTORIALS);

/** Marks a tour as finished and refetches the user record. */
export const updateTutorialMisc = api.misc<Finished, void>(
  'updateTutorialMisc',
  async ({ args, dispatch, fail }) => {
    const result = await dispatch(updateTutorial(args));
    await dispatch(fetchCurrentUserInfo());
    if (!requestOK(result, updateTutorial)) fail();
  },
);

const initialState: TutorialsState = {
  todayTutorial: { isShowing: false, isShowingNFW: false },
};

const slice = createSlice({
  name: 'tutorials',
  initialState,
  reducers: {
    setIsShowTutorial({ todayTutorial }, { payload }: PayloadAction<boolean>) {
      todayTutorial.isShowing = payload;
    },
    setIsShowTutorialNFW({ todayTutorial }, { payload }: PayloadAction<boolean>) {
      todayTutorial.isShowingNFW = payload;
    },
  },
});

export const { setIsShowTutorial, setIsShowTutorialNFW } = slice.actions;
export const selectTutorials = registerSlice(slice);
