import type { ShopAttribute, ShopAttributeValue } from '#/core/api/goods/shopAttributes';

export interface AttributeOption extends ShopAttributeValue {
  selected: boolean;
}

/** One goods attribute with the buyer's choice, as the filter panel and the filter sheet edit it. */
export interface ShopAttributeFilter extends ShopAttribute {
  /** A range has bounds, "" when open, and no options. */
  isRange: boolean;
  min: string;
  max: string;
  AttributeTypeValueList: AttributeOption[];
}
