import { emojiAddress, tokenize } from '#/core/chat/tokenize';
import { completeImageSources } from '#/core/text/html';
import { isPictureAddress } from './pieces';

const ENTITIES: Record<string, string> = {
  '&lt;': '<',
  '&gt;': '>',
  '&amp;': '&',
  '&quot;': '"',
  '&#39;': "'",
  '&nbsp;': ' ',
  '&amp;nbsp;': ' ',
  '&emsp;': '  ',
};

const decode = (text: string) =>
  text.replace(/&amp;nbsp;|&[a-z\d#]+;/gi, (entity) => ENTITIES[entity] ?? entity);

const image = (address: string) => `<img src="${address.replaceAll('"', '&quot;')}">`;

function withEmoji(html: string) {
  const drawn = tokenize(html, ['emoji']).map(({ kind, text }) => {
    const address = kind === 'emoji' && emojiAddress(text);
    return address ? image(address) : text;
  });
  return drawn.join('');
}

const isPicture = (part = '') => /^(?:https?:)?\/\/\S+$/i.test(part.trim()) && isPictureAddress(part.trim());

/** Replaces a picture's URL between commas with the picture. The words beside it stay. */
function withPictures(text: string) {
  const parts = text.split(/([,，])/);
  const drawn = parts.map((part, index) => {
    if (isPicture(part)) return image(part.trim());
    const isComma = index % 2 === 1;
    return isComma && (isPicture(parts[index - 1]) || isPicture(parts[index + 1])) ? '' : part;
  });
  return drawn.join('');
}

/** A rich message as HTML. Pass it only to `HtmlView`: its sender may have written any markup. */
export function richHtml(content: string) {
  const html = withEmoji(decode(content));
  const whole = /<(?:img|a)/i.test(html) ? html : withPictures(html);
  // With `div`, paragraphs are on lines of their own without a gap.
  return completeImageSources(whole).replace(/<(\/?)p(?=[\s/>])/gi, '<$1div');
}
