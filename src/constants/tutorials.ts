/** The tours by the types that the servers know. */
export const HOME_TUTORIAL_TYPE = 'HOME_TUTORIAL';
export const JOURNEY_TUTORIAL_TYPE = 'JOURNEY_TUTORIAL';
