import { diffArrays } from 'diff/lib/diff/array.js';
import {
  getMentionValue,
  type MentionPart,
  type MentionTrigger,
  type ParsedValue,
  replaceMentionValues,
  TRIGGER_MENTION_PRODUCT,
} from '#/utils/mentions';

/** Offsets in the shown text, in UTF-16 code units. */
export type Selection = { start: number; end: number };

/** How the suggestions of one trigger are typed and inserted. */
export type MentionPartType = {
  trigger: MentionTrigger;
  /** How many blanks a keyword may hold. */
  allowedSpacesCount?: number;
  /** Adds a blank after a mention that ends its line. */
  isInsertSpaceAfterMention?: boolean;
};

const getValueFromParts = (parts: MentionPart[]) =>
  parts.map(({ data, text }) => data?.original ?? text).join('');

/** The stored text behind a range of the shown text. A mention that is cut becomes plain text. */
function sliceValue(parts: MentionPart[], from: number, to: number) {
  return parts
    .map(({ text, data, position: { start, end } }) => {
      if (end <= from || start >= to) return '';
      const isWhole = start >= from && end <= to;
      return data && isWhole ? data.original : text.slice(Math.max(from - start, 0), to - start);
    })
    .join('');
}

/** The length of the common suffix of two texts, not counting their common prefix. */
export function commonSuffixLength(before: string, after: string) {
  const shortest = Math.min(before.length, after.length);
  let prefix = 0;
  let suffix = 0;
  while (prefix < shortest && before[prefix] === after[prefix]) prefix += 1;
  while (prefix + suffix < shortest && before.at(-1 - suffix) === after.at(-1 - suffix))
    suffix += 1;
  return suffix;
}

/** Maps an edit of the shown text onto the stored text. */
export function generateValueFromPartsAndChangedText(
  { parts, plainText }: ParsedValue,
  changedText: string,
) {
  // The suffix stays out of the diff, which would match its letters with those of a pasted text.
  const suffix = commonSuffixLength(plainText, changedText);
  // `diffChars` counts code points, but positions are in UTF-16 code units.
  const toUnits = (text: string) => text.slice(0, text.length - suffix).split('');
  let value = '';
  let keptFrom = 0;
  let cursor = 0;
  for (const run of diffArrays(toUnits(plainText), toUnits(changedText))) {
    if (!run.added && !run.removed) {
      cursor += run.count;
      continue;
    }
    value += sliceValue(parts, keptFrom, cursor);
    if (run.added) value += run.value.join('');
    else cursor += run.count;
    keptFrom = cursor;
  }
  return value + sliceValue(parts, keptFrom, plainText.length);
}

/** What has been typed between the trigger and the caret, or nothing outside a trigger word. */
export function getSuggestionKeyword(
  { parts, plainText }: ParsedValue,
  { start, end: caret }: Selection,
  { trigger, allowedSpacesCount = 1 }: MentionPartType,
) {
  const part = parts.find(({ position }) => position.start < caret && caret <= position.end);
  if (start !== caret || !part || part.data) return undefined;

  const triggerAt = plainText.lastIndexOf(trigger, caret);
  if (triggerAt < part.position.start) return undefined;
  if (triggerAt > 0 && !/\s/.test(plainText.charAt(triggerAt - 1))) return undefined;

  const typed = plainText.slice(triggerAt, caret);
  const spaces = typed.split(' ').length - 1;
  if (typed.includes('\n') || spaces > allowedSpacesCount) return undefined;
  return typed.slice(trigger.length);
}

/** Replaces the trigger and keyword before the caret with a mention; nothing if there is none. */
export function generateValueWithAddedSuggestion(
  { parts, plainText }: ParsedValue,
  { end: caret }: Selection,
  { trigger, isInsertSpaceAfterMention }: MentionPartType,
  suggestion: { id: string | number; name: string },
) {
  const index = parts.findIndex(({ position }) => position.start <= caret && caret <= position.end);
  const part = parts[index];
  if (!part) return undefined;
  const keywordEnd = caret - part.position.start;
  const triggerAt = part.text.lastIndexOf(trigger, keywordEnd);
  if (triggerAt < 0) return undefined;
  const endsLine = caret === plainText.length || part.text[keywordEnd] === '\n';

  return (
    getValueFromParts(parts.slice(0, index)) +
    part.text.slice(0, triggerAt) +
    getMentionValue(trigger, suggestion) +
    (isInsertSpaceAfterMention && endsLine ? ' ' : '') +
    part.text.slice(keywordEnd) +
    getValueFromParts(parts.slice(index + 1))
  );
}

/** Products are shown as cards or chips, never inside a text field. */
export const removeProductMentions = (value: string) =>
  replaceMentionValues(value, ({ trigger, original }) =>
    trigger.toLowerCase() === TRIGGER_MENTION_PRODUCT ? '' : original,
  );
