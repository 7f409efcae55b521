export const COMMUNITY_DISPLAY_NAME_MIN_CHARS = 6;
export const COMMUNITY_DISPLAY_NAME_MAX_CHARS = 30;
export const COMMUNITY_TITLE_MAX_CHARS = 80;

/** The server's error code for an edit of a text that has been changed since she opened it. */
export const EDITED_ELSEWHERE = 'edited_elsewhere';

export const TOPIC_SORTS = ['latest', 'top', 'oldest'] as const;
export const GROUP_SORTS = ['popular', 'alphabet'] as const;
