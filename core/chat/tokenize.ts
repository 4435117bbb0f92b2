import { ChatEmojiTables } from './ChatEmojiTables';

export interface Token {
  kind: 'text' | 'anchor' | 'img' | 'tag' | 'mention' | 'emoji' | 'picture' | 'link' | 'address';
  text: string;
}

const TAG_NAMES = 'a|b|i|u|s|p|br|em|strong|span|font|div|del|ul|ol|li|h[1-6]';

/**
 * The patterns are tried in this order at each position. Other users can send any text. So a pattern that fails must
 * not scan the rest of the text from every position.
 */
const BODY_PATTERNS = {
  anchor: /<a\s[^<>]*>(?:(?!<a\s)[\s\S])*?<\/a>/.source,
  img: /<img\b[^<>]*>/.source,
  // Only tags with well-formed attributes, so that "a<b 和 c>d" stays a sentence.
  tag: `</?(?:${TAG_NAMES})(?:\\s+[\\w-]+=(?:"[^"<>]*"|'[^'<>]*'|[^\\s"'<>]+))*\\s*/?>`,
  mention: /\[@usertype\d*\]/.source,
  emoji: /\[\/\w+\]/.source,
  picture: /\/\/[^\s?<]{1,500}\.(?:png|jpg|jpeg|gif|svg)(?:\?[^\s<]*)?/.source,
  link: /https?:\/\/[^\s<]+/.source,
};

const PATTERNS = {
  ...BODY_PATTERNS,
  // Ends before a full stop, a comma or Chinese text. `link` runs on to the next space.
  address: /(?:https?|ftp|file):\/\/[-\w+&@#/%?=~|!:,.;]*[-\w+&@#/%=~|]/.source,
};

type Kind = keyof typeof PATTERNS;

const BODY_KINDS = Object.keys(BODY_PATTERNS) as Kind[];

/** Splits the body of a message at the given kinds of token. The texts, joined, are the body again. */
export function tokenize(body: string, kinds: readonly Kind[] = BODY_KINDS): Token[] {
  const pattern = new RegExp(kinds.map((kind) => `(${PATTERNS[kind]})`).join('|'), 'gi');
  const tokens: Token[] = [];
  let end = 0;
  for (const match of body.matchAll(pattern)) {
    const kind = kinds.find((_kind, index) => match[index + 1] !== undefined) ?? 'text';
    tokens.push({ kind: 'text', text: body.slice(end, match.index) }, { kind, text: match[0] });
    end = match.index + match[0].length;
  }
  tokens.push({ kind: 'text', text: body.slice(end) });
  return tokens.filter(({ text }) => text !== '');
}

/** The picture of an emoji token; nothing for one that neither table has. */
export const emojiAddress = (token: string): string | undefined =>
  ChatEmojiTables.emojiMap[token] ?? ChatEmojiTables.customEmojiMap[token];
