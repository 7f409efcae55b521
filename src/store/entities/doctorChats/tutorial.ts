import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { ThunkApi } from '#/store/ThunkApi';

/** The doctor-chat API's own record of the tutorial. The app goes by the main API's. @public */
export const doctorChatTutorial = new ThunkApi('doctorChat').post<object, object>(
  DOCTOR_CHATS_ENDPOINT.TUTORIAL,
  'doctorChatTutorial',
  { withoutNormalize: true },
);
