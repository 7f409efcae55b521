/** Stored texts hold a mention as trigger, name and id: "g/[Birth Control](3)". */
export const TRIGGER_MENTION_GROUP = 'g/';
export const TRIGGER_MENTION_TOPIC = 't/';
export const TRIGGER_MENTION_USER = 'm/';
export const TRIGGER_MENTION_DOCTOR = 'd/';
export const TRIGGER_MENTION_PRODUCT = 'p/';
export const TRIGGER_MENTION_GROUP_TAG = 'a/';

export const ALL_TRIGGERS = [
  TRIGGER_MENTION_GROUP,
  TRIGGER_MENTION_TOPIC,
  TRIGGER_MENTION_DOCTOR,
  TRIGGER_MENTION_USER,
  TRIGGER_MENTION_PRODUCT,
  TRIGGER_MENTION_GROUP_TAG,
] as const;
export type MentionTrigger = (typeof ALL_TRIGGERS)[number];

export type MentionData = { original: string; trigger: string; name: string; id: string };

/** A plain run or a mention, with its position in the shown text (the end is excluded). */
export type MentionPart = {
  text: string;
  position: { start: number; end: number };
  data?: MentionData;
};

export type ParsedValue = { plainText: string; parts: MentionPart[] };

const mentionRegEx = /([gtmdpa]\/)\[([^[]*)]\(([^()^]*)\)/gi;

const toMentionData = ([original = '', trigger = '', name = '', id = '']: string[]) => ({
  original,
  trigger,
  name,
  id,
});

const nameOf = ({ name }: MentionData) => name;

export const getMentionValue = (
  trigger: MentionTrigger,
  { name, id }: { name: string; id: string | number },
) => `${trigger}[${name}](${id})`;

/** Splits a stored text into parts. A mention whose trigger is not listed stays plain text. */
export function parseValue(
  value: string | null | undefined,
  triggers: readonly string[],
  getPlainString = nameOf,
): ParsedValue {
  const stored = value ?? '';
  const parts: MentionPart[] = [];
  let plainText = '';
  let parsedUntil = 0;

  const append = (text: string, data?: MentionData) => {
    const position = { start: plainText.length, end: plainText.length + text.length };
    parts.push(data ? { text, position, data } : { text, position });
    plainText += text;
  };

  for (const match of stored.matchAll(mentionRegEx)) {
    const data = toMentionData(match);
    // Touching mentions get an empty part between them.
    if (match.index > 0) append(stored.slice(parsedUntil, match.index));
    if (triggers.includes(data.trigger)) append(getPlainString(data), data);
    else append(data.original);
    parsedUntil = match.index + data.original.length;
  }
  if (parsedUntil < stored.length || parts.length === 0) append(stored.slice(parsedUntil));
  return { plainText, parts };
}

/** The mentions of one kind, in text order. */
export const findMentions = (value: string, trigger: MentionTrigger) =>
  parseValue(value, [trigger]).parts.flatMap(({ data }) => data ?? []);

export const replaceMentionValues = (value: string, replace: (mention: MentionData) => string) =>
  value.replace(mentionRegEx, (...match) => replace(toMentionData(match)));

/** The text with each mention as its name: for searches, titles and previews. */
export const flattenMentions = (value: string) => replaceMentionValues(value, nameOf);
