import { emojiAddress, type Token, tokenize } from '#/core/chat/tokenize';
import { getHtmlData } from '#/core/text/html';
import { SERVICE_MENTION } from '#/screens/message/chat/content';

/** The class of an anchor that opens the picture viewer. */
export const IMAGE_LINK = 'image-link';

const BRACKETED = /\[\/?\w+\]/g;

/** Escapes any "<" that opens no tag. Entities stay: the renderer decodes them. */
const asText = (text: string) => text.replaceAll('<', '&lt;').replaceAll('\n', '<br>');
const escaped = (address: string) => asText(address.replaceAll('&', '&amp;')).replaceAll('"', '&quot;');

const pictureLink = (src: string, img: string) => `<a href="${src}" class="${IMAGE_LINK}">${img}</a>`;

function emoji(token: string) {
  const address = emojiAddress(token);
  return address ? `<img class="emoji" src="${escaped(address)}" alt="${token}">` : token;
}

function link(address: string) {
  const bracketed = address.match(BRACKETED);
  if (bracketed) return escaped(address.replace(BRACKETED, '')) + bracketed.map(emoji).join('');
  return `<a href="${escaped(address)}">${escaped(address)}</a>`;
}

function toHtml({ kind, text }: Token, mentionStyle: string | undefined) {
  switch (kind) {
    case 'anchor':
    case 'tag':
      return text;
    case 'img': {
      const src = /\ssrc="([^"]+)"/i.exec(text)?.[1];
      return src ? pictureLink(src, text) : text;
    }
    case 'mention':
      return mentionStyle ? `<span style="${mentionStyle}">${SERVICE_MENTION.text}</span>` : text;
    case 'emoji':
      return emoji(text);
    case 'picture':
      return pictureLink(escaped(text), `<img src="${escaped(text)}">`);
    case 'link':
      return link(text);
    case 'text':
      return asText(text);
  }
}

/**
 * Returns a message's body as HTML. Show it only in `HtmlView`, since it holds another user's markup. Mentions get
 * `mentionStyle`; without a style, their placeholders stay as they are.
 */
export const bodyToHtml = (body: string, mentionStyle?: string) =>
  getHtmlData(
    tokenize(body.trim())
      .map((token) => toHtml(token, mentionStyle))
      .join(''),
  );
