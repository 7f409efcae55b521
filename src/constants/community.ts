export const COMMUNITY_DISPLAY_NAME_MIN_CHARS = 6;
export const COMMUNITY_DISPLAY_NAME_MAX_CHARS = 30;
export const COMMUNITY_TITLE_MAX_CHARS = 80;

export const TOPIC_SORTS = ['latest', 'top', 'oldest'] as const;
export const GROUP_SORTS = ['popular', 'alphabet'] as const;
