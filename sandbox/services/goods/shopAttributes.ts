import { isAccountProperty, GoodsTypeProperty as Property } from '#/core/api/game/goodsTypes';
import {
  AttributeKind,
  EXCHANGE_ATTRIBUTE,
  GUARANTEES_IDENTIFY,
  type ShopAttribute,
  shopAttributesApi,
} from '#/core/api/goods/shopAttributes';
import { serve } from '#/sandbox/gateway/handlers';
import { goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import {
  ACCOUNT_ATTRIBUTES,
  type Attribute,
  COIN_ATTRIBUTES,
  EQUIPMENT_ATTRIBUTES,
  valueIdentify,
} from '#/sandbox/world/goods/attributes';

/** The guarantees. The service lists them as an attribute, though a goods query has its own field for them. */
const GUARANTEES: Attribute = {
  identify: GUARANTEES_IDENTIFY,
  name: '服务保障',
  kind: AttributeKind.Multiple,
  values: ['赠永久包赔', '商家包赔'],
};

const OF_ACCOUNTS = [...Object.values(ACCOUNT_ATTRIBUTES), GUARANTEES];

const BY_PROPERTY: Partial<Record<Property, Attribute[]>> = {
  [Property.Account]: OF_ACCOUNTS,
  [Property.AccountVariant]: OF_ACCOUNTS,
  [Property.Equipment]: [...Object.values(EQUIPMENT_ATTRIBUTES), GUARANTEES],
  [Property.Coins]: Object.values(COIN_ATTRIBUTES),
};

const toShopAttribute = (attribute: Attribute, index: number): ShopAttribute => ({
  AttributeTypeId: index + 1,
  AttributeTypeIdentify: attribute.identify,
  AttributeTypeName: attribute.name,
  AttributeSelectType: attribute.kind,
  AttributeTypeValueList: (attribute.values ?? []).map((value, position) => ({
    AttributeTypeValueId: (index + 1) * 100 + position,
    AttributeTypeValueIdentify: valueIdentify(attribute, value),
    AttributeTypeValueName: value,
  })),
});

const propertyOf = (goodsTypeId: string | null | undefined) =>
  goodsTypesOf(goodsTypeId ?? undefined)[0]?.Property;

function attributesOf(goodsTypeId: string | null | undefined) {
  const property = propertyOf(goodsTypeId);
  return ((property && BY_PROPERTY[property]) ?? []).map(toShopAttribute);
}

const attributeNamed = (goodsTypeId: string, name: string) =>
  attributesOf(goodsTypeId).find((each) => each.AttributeTypeName === name);

/** The name of a way to hand goods over. An offer sends only its id. */
export const exchangeWayOf = (goodsTypeId: string, valueId: number | undefined) =>
  attributeNamed(goodsTypeId, EXCHANGE_ATTRIBUTE)?.AttributeTypeValueList?.find(
    ({ AttributeTypeValueId }) => AttributeTypeValueId === Number(valueId),
  )?.AttributeTypeValueName;

export const shopAttributes = serve(shopAttributesApi, {
  list: ({ GoodsType }) => ({ ShopAttributeList: attributesOf(GoodsType) }),

  named({ TypeId, AttributeName }) {
    const attribute = attributeNamed(TypeId, AttributeName);
    return {
      TypeIdentity: attribute?.AttributeTypeIdentify ?? '',
      AttributeValueList: (attribute?.AttributeTypeValueList ?? []).map((value) => ({
        ValueId: value.AttributeTypeValueId,
        ValueIdentity: String(value.AttributeTypeValueIdentify),
        ValueName: value.AttributeTypeValueName,
        Img: '',
      })),
    };
  },

  // An account is sold only once, so there is no stock to filter by.
  inStockShow: ({ TypeId }) => ({ IsShow: !isAccountProperty(propertyOf(TypeId)) }),
});
