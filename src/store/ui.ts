import {
  createSlice,
  isFulfilled,
  isPending,
  isRejected,
  type PayloadAction,
  type UnknownAction,
} from '@reduxjs/toolkit';
import type { RejectedPayload } from './results';

export type MessageType = 'danger' | 'success' | 'info' | 'warning';

/** The message at the top of the screen. */
type MessageBag = {
  /** An empty string dismisses the current message. */
  message?: string;
  description?: string;
  type?: MessageType;
  /** The failed request's type; undefined for a message from a screen. */
  request?: string;
  /** Set by screens that show errors themselves. */
  isDisabled: boolean;
};

export type RequestState = {
  /** True until the latest request of this type has ended. */
  loading?: boolean;
  latestId?: string;
  error?: string | null;
  errCode?: string | null;
  errStatusCode?: number;
  contexts?: Record<string, string[]>;
  /** False for a later page. */
  firstPage?: boolean;
  /** Whether its rows are added to those shown. */
  isLoadMore?: boolean;
};

/** A topic, a comment ("post"), or the author of the one with this id. */
export type ReportTarget = { type: 'topic' | 'post' | 'user'; id: number; userId: number };

export type LogTab = 'log' | 'symptoms' | 'benefits';

export type UiState = {
  /** Request state by action type prefix. */
  requests: Record<string, RequestState>;
  lastRequestStatusCode?: number;
  messageBag: MessageBag;
  /** `isShowingAt` is the time of opening, or 0 when closed. */
  logModal: { isShowingAt: number; activeTabKey: LogTab };
  /** The community's report dialog and topic editor are open while these are set. */
  reportModal?: ReportTarget;
  editTopicModal?: { topicId: number };
  isShowGuidelineOverlay: boolean;
  /** A screen that the user must see before anything else. */
  forceShowScreen: string | null;
  isOutdated: boolean;
  isInitAppDone: boolean;
  isInitCodePushDone: boolean;
};

const initialState: UiState = {
  requests: {},
  messageBag: { type: 'danger', isDisabled: false },
  logModal: { isShowingAt: 0, activeTabKey: 'log' },
  isShowGuidelineOverlay: false,
  forceShowScreen: null,
  isOutdated: false,
  isInitAppDone: false,
  isInitCodePushDone: false,
};

const requestOf = (action: UnknownAction) => action.type.slice(0, action.type.lastIndexOf('/'));

const isWrite = (action: UnknownAction) => /\/(post|put|delete)$/.test(requestOf(action));

function setRequest(state: UiState, action: UnknownAction, change: RequestState) {
  const key = requestOf(action);
  state.requests[key] = { ...state.requests[key], ...change };
}

function endRequest(
  state: UiState,
  action: UnknownAction & { meta: { requestId: string } },
  change: RequestState,
) {
  // Only the latest request of a type writes its outcome.
  if (state.requests[requestOf(action)]?.latestId !== action.meta.requestId) return;
  setRequest(state, action, { ...change, loading: false });
}

function dismissMessage(state: UiState) {
  state.messageBag = { message: '', isDisabled: state.messageBag.isDisabled };
}

const slice = createSlice({
  name: 'uis',
  initialState,
  reducers: {
    notify(state, { payload }: PayloadAction<Omit<MessageBag, 'request' | 'isDisabled'>>) {
      state.messageBag = { ...payload, isDisabled: state.messageBag.isDisabled };
    },
    takeBackMessage: dismissMessage,
    setIsFlashDisabled(state, { payload }: PayloadAction<boolean>) {
      state.messageBag = { isDisabled: payload };
    },
    showLogModal(state, { payload }: PayloadAction<{ activeTabKey: LogTab }>) {
      state.logModal = { isShowingAt: Date.now(), activeTabKey: payload.activeTabKey };
    },
    hideLogModal(state) {
      state.logModal.isShowingAt = 0;
    },
    showReportModal(state, { payload }: PayloadAction<ReportTarget>) {
      state.reportModal = payload;
    },
    hideReportModal(state) {
      state.reportModal = undefined;
    },
    showEditTopicModal(state, { payload }: PayloadAction<{ topicId: number }>) {
      state.editTopicModal = payload;
    },
    cancelEditTopicModal(state) {
      state.editTopicModal = undefined;
    },
    setShowGuidelineOverlay(state, { payload }: PayloadAction<{ value: boolean }>) {
      state.isShowGuidelineOverlay = payload.value;
    },
    setForceShowScreen(state, { payload }: PayloadAction<{ value: string | null }>) {
      state.forceShowScreen = payload.value;
    },
    setIsOutDated(state, { payload }: PayloadAction<boolean>) {
      state.isOutdated = payload;
    },
    setIsInitAppDone(state, { payload }: PayloadAction<boolean>) {
      state.isInitAppDone = payload;
    },
    setIsInitCodePushDone(state, { payload }: PayloadAction<boolean>) {
      state.isInitCodePushDone = payload;
    },
  },
  extraReducers(builder) {
    builder
      .addMatcher(isPending, (state, action) => {
        type Paged = Pick<RequestState, 'isLoadMore'> & { page?: number };
        const { page = 1, isLoadMore }: Paged = action.meta.arg ?? {};
        setRequest(state, action, {
          loading: true,
          latestId: action.meta.requestId,
          error: null,
          firstPage: page <= 1,
          isLoadMore,
        });
        // A retry dismisses the previous attempt's error, and a form that is sent its field errors.
        const { request, type } = state.messageBag;
        const isFieldError = !request && type === 'danger';
        if (request === requestOf(action) || (isFieldError && isWrite(action))) {
          dismissMessage(state);
        }
      })
      .addMatcher(isFulfilled, (state, action) => {
        endRequest(state, action, { error: null });
      })
      .addMatcher(isRejected, (state, action) => {
        const payload: RejectedPayload = action.payload ?? {};
        const { errMsg, shownError, errCode, errStatusCode, contexts } = payload;
        endRequest(state, action, {
          error: errMsg || shownError,
          errCode,
          errStatusCode,
          contexts,
        });
        // A silently rejected flow keeps its request's status and message.
        if (errStatusCode) state.lastRequestStatusCode = errStatusCode;
        if (errMsg) {
          const { isDisabled } = state.messageBag;
          const request = requestOf(action);
          state.messageBag = { message: errMsg, type: 'danger', request, isDisabled };
        }
      });
  },
});

export const {
  notify,
  takeBackMessage,
  setIsFlashDisabled,
  showLogModal,
  hideLogModal,
  showReportModal,
  hideReportModal,
  showEditTopicModal,
  cancelEditTopicModal,
  setShowGuidelineOverlay,
  setForceShowScreen,
  setIsOutDated,
  setIsInitAppDone,
  setIsInitCodePushDone,
} = slice.actions;
export const uiReducer = slice.reducer;

/** The current flash message; each new object is a new message. */
export const getFlashMessage = ({ ui: { messageBag } }: { ui: UiState }) =>
  messageBag.request && messageBag.isDisabled ? undefined : messageBag;

export const getIsLogOpen = ({ ui }: { ui: UiState }) => ui.logModal.isShowingAt > 0;
