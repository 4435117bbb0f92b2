import type { ShopAttributeFilter } from '#/core/goods/attributeFilter';

/** The attributes that a search finds: whole if their own name matches, else with the matching options only. */
export function filteredProList(proList: ShopAttributeFilter[], text: string): ShopAttributeFilter[] {
  const matches = (name: string | undefined) => (name ?? '').toLowerCase().includes(text.toLowerCase());
  return proList.flatMap((entry) => {
    if (matches(entry.AttributeTypeName)) return entry;
    const found = entry.AttributeTypeValueList.filter((option) => matches(option.AttributeTypeValueName));
    return found.length > 0 ? { ...entry, AttributeTypeValueList: found } : [];
  });
}

/** Splits a text so that every second piece is an occurrence of `highlight`, in any letter case. */
export function splitAt(text: string, highlight: string) {
  const literal = highlight.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
  return highlight ? text.split(new RegExp(`(${literal})`, 'i')) : [text];
}

export const HEADER_HEIGHT = 36;

/** A header or a body counts as visible once this share of its height is in view. */
const VISIBLE_SHARE = 0.1;

export const sectionTop = (bodyHeights: number[], index: number) =>
  bodyHeights.slice(0, index).reduce((top, body) => top + HEADER_HEIGHT + body, 0);

/** The first section with a visible header, or else body. Pinned headers count at their unpinned place. */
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
