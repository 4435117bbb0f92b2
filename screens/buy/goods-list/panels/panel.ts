/** The drop-down that is open. An attribute's panel is named after its `AttributeTypeIdentify`. */
export type Panel =
  'goodsTypes' | 'route' | 'childType' | 'price' | 'sort' | 'filter' | `attribute:${string}`;

export const attributePanel = (attribute: { AttributeTypeIdentify: string }): Panel =>
  `attribute:${attribute.AttributeTypeIdentify}`;
