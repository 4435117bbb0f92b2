import { get, service } from '#/core/api/service';

/** How a buyer filters goods by an attribute. */
export enum AttributeKind {
  Single = 0,
  NumberRange = 1,
  TextRange = 2,
  /** A single choice as well. */
  Select = 3,
  Multiple = 4,
}

/** The `AttributeTypeIdentify` of the attribute that stands for the service guarantees. */
export const GUARANTEES_IDENTIFY = 'fwbz';

export interface ShopAttributeValue {
  AttributeTypeValueId?: number;
  AttributeTypeValueIdentify: string | number;
  AttributeTypeValueName: string;
}

export interface ShopAttribute {
  AttributeTypeId?: number;
  AttributeTypeIdentify: string;
  AttributeTypeName: string;
  AttributeSelectType?: AttributeKind;
  AttributeTypeValueList?: ShopAttributeValue[];
}

/** The name of the attribute that says how goods are handed over. */
export const EXCHANGE_ATTRIBUTE = '交易方式';

export interface NamedAttributeValue {
  ValueId?: number;
  ValueIdentity: string;
  ValueName: string;
  Img?: string;
}

interface NamedAttribute {
  TypeIdentity?: string;
  AttributeValueList?: NamedAttributeValue[];
}

export const shopAttributesApi = service('goods', {
  /** `LastId` is the game's id. */
  list: get<{ LastId: string; GoodsType?: string | null }, { ShopAttributeList?: ShopAttribute[] }>(
    '/Api/ShopAttribute/List',
  ),
  named: get<{ TypeId: string; SubTypeId: string; AttributeName: string }, NamedAttribute>(
    '/Api/ShopAttribute/GetAttributeByTypeAndName',
  ),
  /** Whether goods of this type can be filtered by being in stock. */
  inStockShow: get<{ TypeId: string }, { IsShow?: boolean }>('/Api/ShopAttribute/InStockShow'),
});
