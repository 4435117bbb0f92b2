import type { ShopAttributeFilter } from '#/core/goods/attributeFilter';

/** The entries whose name holds the text, whole, and those with options that do, cut down to these. */
export function filteredProList(proList: ShopAttributeFilter[], text: string): ShopAttributeFilter[] {
  const matches = (name: string | undefined) => (name ?? '').toLowerCase().includes(text.toLowerCase());
  return proList.flatMap((entry) => {
    if (matches(entry.AttributeTypeName)) return entry;
    const found = entry.AttributeTypeValueList.filter((option) => matches(option.AttributeTypeValueName));
    return found.length > 0 ? { ...entry, AttributeTypeValueList: found } : [];
  });
}

/** The pieces of a text, of which every second one is an occurrence of `highlight` in any letter case. */
export function splitAt(text: string, highlight: string) {
  const literal = highlight.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return highlight ? text.split(new RegExp(`(${literal})`, 'i')) : [text];
}

export const HEADER_HEIGHT = 36;

/** Something counts as visible once this share of it is. */
const VISIBLE_SHARE = 0.1;

export const sectionTop = (bodyHeights: number[], index: number) =>
  bodyHeights.slice(0, index).reduce((top, body) => top + HEADER_HEIGHT + body, 0);

/** The section of the first visible header, counted where it lies unpinned, or else of the first visible body. */
export function sectionInView(bodyHeights: number[], offset: number, viewport: number) {
  const isVisible = (top: number, height: number) =>
    Math.min(top + height, offset + viewport) - Math.max(top, offset) >= height * VISIBLE_SHARE;
  const byHeader = bodyHeights.findIndex((_, index) =>
    isVisible(sectionTop(bodyHeights, index), HEADER_HEIGHT),
  );
  if (byHeader >= 0) return byHeader;
  return bodyHeights.findIndex((body, index) =>
    isVisible(sectionTop(bodyHeights, index) + HEADER_HEIGHT, body),
  );
}
