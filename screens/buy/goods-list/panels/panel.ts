/** The drop-down that is open. An attribute's panel goes by that attribute's identify. */
export type Panel =
  'goodsTypes' | 'route' | 'childType' | 'price' | 'sort' | 'filter' | `attribute:${string}`;

export const attributePanel = (attribute: { AttributeTypeIdentify: string }): Panel =>
  `attribute:${attribute.AttributeTypeIdentify}`;
