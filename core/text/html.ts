import { isFilled } from '#/core/validation/emptiness';

type Text = string | null | undefined;

const TAG = /<[a-z/!][^>]*>/gi;

/**
 * Removes the tags. A tag begins only if a letter, "/" or "!" follows the "<", so "1<2, 3>2" and "<在吗>" stay. No tag
 * can end after the last ">", so only the text up to there is searched. Otherwise a text of nothing but "<a" would be
 * searched to its end from each "<a".
 */
export function withoutTags(text: string) {
  const end = text.lastIndexOf('>') + 1;
  return text.slice(0, end).replace(TAG, '') + text.slice(end);
}

/** Adds "https:" to every image source without a scheme, and replaces "http:", which no phone loads. */
export const completeImageSources = (html: string) =>
  html.replace(/(<img\b[^>]*?\ssrc\s*=\s*["']?)(?:http:)?\/\//gi, '$1https://');

/** Prepares a prompt or notice for a rich-text view, where its paragraphs run inline. */
export function getHtmlData(html: Text) {
  if (!isFilled(html)) return '';
  return completeImageSources(html).replace(/<(\/?)p(?=[\s/>])/gi, '<$1span');
}

/** Without any white space or tag. */
export const trimmingString = (text: string) => withoutTags(text.replace(/\s/g, ''));

/** Without tags and line breaks. */
export const clearBr = (text: string) => withoutTags(text).replace(/[\r\n]/g, '');

/** In the order in which `stripHtml` replaces them. */
const NAMED_REFERENCES: Record<string, string> = {
  '&nbsp;': ' ',
  '&lt;': '<',
  '&gt;': '>',
  '&amp;': '&',
  '&quot;': '"',
  '&apos;': "'",
};

/** The words of an HTML text, on one line. */
export function stripHtml(html: Text) {
  const decoded = Object.entries(NAMED_REFERENCES).reduce(
    (text, [reference, character]) => text.replaceAll(reference, character),
    html ?? '',
  );
  return withoutTags(decoded).trim().replace(/\s+/g, ' ');
}

const LAST_CODE_POINT = 0x10ffff;

/** Decodes numeric references and the four commonest named ones. */
export const htmlDecode = (text: string) =>
  text
    .replace(/&#(\d+);/g, (reference, code: string) =>
      Number(code) <= LAST_CODE_POINT ? String.fromCodePoint(Number(code)) : reference,
    )
    .replace(/&(nbsp|amp|lt|gt);/g, (reference) => NAMED_REFERENCES[reference] ?? reference);
