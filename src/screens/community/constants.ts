export const DEFAULT_COMMUNITY_DISPLAY_NAME = 'Anonymous';

export const COMMUNITY_COMMENT_MIN_CHARS = 30;
export const COMMUNITY_COMMENT_MAX_CHARS = 500;
export const COMMUNITY_TITLE_MIN_CHARS = 10;
export const COMMUNITY_DESCRIPTION_MIN_CHARS = 30;
export const COMMUNITY_DESCRIPTION_MAX_CHARS = 750;
export const COMMUNITY_REPORT_MIN_CHARS = 30;

export const sortOptions = {
  top: { label: 'Top', description: 'Show the most engaging first' },
  latest: { label: 'Latest', description: 'Show the newest first' },
  popular: { label: 'Most Popular', description: 'Show the most popular groups first' },
  alphabet: { label: 'A-Z', description: 'Show all groups in alphabetical order' },
  oldest: { label: 'Oldest', description: 'Show the oldest first' },
};
export type SortValue = keyof typeof sortOptions;

export const TOPIC_SEARCH_PLACEHOLDER = 'Search for a topic...';
export const GROUP_SEARCH_PLACEHOLDER = 'Search for a group...';
export const COPIED_MESSAGE = 'Copied successfully!';
export const GROUPS_FAILED_TEXT = "We couldn't load the groups.";
export const TOPICS_FAILED_TEXT = "We couldn't load the topics.";
