/** In the input bar, a mention is "@", a name and `MARKER`. A sent message holds a placeholder instead. */

export interface MentionEntry {
  name: string;
  /** The member type, as a text. */
  type: string;
}

export const MARKER = '\ue000';

const MENTION = /@([\u4e00-\u9fa5\d]+)\ue000/g;
const MENTION_AND_BLANK = /@[\u4e00-\u9fa5\d]+\ue000\s?/g;
const PLACEHOLDER = /\[@usertype(\d+)\]/g;

const mentionOf = ({ name }: MentionEntry) => `@${name}${MARKER}`;

/** A deletion that touches a mention takes all of it. */
function afterDeletion(old: string, typed: string) {
  let position = 0;
  while (position < typed.length && typed[position] === old[position]) position++;
  const isOneCharacter = old.length - typed.length === 1;

  for (const { index: start, 0: mention } of old.matchAll(MENTION_AND_BLANK)) {
    const end = start + mention.length;
    const isInside = position < end && (position > start || (position === start && isOneCharacter));
    if (isInside) return old.slice(0, start) + old.slice(old[end] === ' ' ? end + 1 : end);
  }
  return typed;
}

/** The field's new text after the user has changed `old` to `typed`. */
export function editText(old: string, typed: string, mentionList: readonly MentionEntry[]) {
  if (typed.length < old.length) return afterDeletion(old, typed);
  const isPasted = typed.length - old.length > 1;
  if (!isPasted) return typed;
  return typed.replace(PLACEHOLDER, (placeholder, type) => {
    const entry = mentionList.find((each) => each.type === type);
    return entry ? mentionOf(entry) : placeholder;
  });
}

/** Completes the "@" that ends the text. */
export const withMention = (text: string, entry: MentionEntry) => text.replace(/@\s*$/, mentionOf(entry));

export function toWireText(text: string, mentionList: readonly MentionEntry[]) {
  if (mentionList.length === 0) return text;
  return text
    .replace(MENTION, (_mention, name) => {
      const entry = mentionList.find((each) => each.name === name);
      return entry ? `[@usertype${entry.type}]` : `@${name}`;
    })
    .replaceAll(MARKER, '');
}

/** Splits a text. Plain text stands at even indexes, the names of mentions at odd ones. */
export const splitAtMentions = (text: string) => text.split(MENTION);
