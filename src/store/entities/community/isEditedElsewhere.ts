import { EDITED_ELSEWHERE } from '#/constants/community';

/** Whether a request was refused because the text has been changed since she opened it. */
export const isEditedElsewhere = (payload: object | undefined) =>
  payload !== undefined && 'errCode' in payload && payload.errCode === EDITED_ELSEWHERE;
