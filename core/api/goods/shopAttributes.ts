import { get, service } from '#/core/api/service';

/** How a buyer narrows goods by an attribute. */
export enum AttributeKind {
  Single = 0,
  NumberRange = 1,
  TextRange = 2,
  /** A single choice as well. */
  Select = 3,
  Multiple = 4,
}

/** The identify of the attribute that stands for the service guarantees. */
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

export const shopAttributesApi = service('goods', {
  /** `LastId` is the game's id. */
  list: get<{ LastId: string; GoodsType: string }, { ShopAttributeList?: ShopAttribute[] }>(
    '/Api/ShopAttribute/List',
  ),
});
