import type { GoodsPublishRequest, StoredAttribute } from '#/core/api/goods/publishing';
import { AttributeKind } from '#/core/api/goods/shopAttributes';
import type { Goods } from '#/sandbox/world/goods/record';
import { attributesAskedOf, REMINDER } from '#/sandbox/world/publishing/terms';

type Stated = Pick<GoodsPublishRequest, 'GoodsType' | 'ShopAttributeInfoList'>;

/** What a seller has stated: of a choice the ids and names of its options, of a number its text with the unit. */
function statedAttributes({ GoodsType, ShopAttributeInfoList }: Stated) {
  return attributesAskedOf(GoodsType).flatMap((field) => {
    const entry = ShopAttributeInfoList.find((each) => each.ShopAttributeTypeId === String(field.TypeId));
    if (!entry) return [];
    const ids = entry.ShopAttributeTypeValue.split(',');
    const chosen = field.AttributeValueList?.filter(({ ValueId }) => ids.includes(String(ValueId))) ?? [];
    const unit = field.FormType === AttributeKind.NumberRange ? field.Unit : '';
    return [{ field, chosen, typed: entry.ShopAttributeTypeValue + (unit ?? '') }];
  });
}

/** As buyers read them on the goods. */
export const toAttributes = (request: Stated): Goods['attributes'] =>
  Object.fromEntries(
    statedAttributes(request)
      .filter(({ field }) => field.TypeName !== REMINDER.name)
      .map(({ field, chosen, typed }) => [
        field.TypeName,
        chosen.length > 0 ? chosen.map(({ ValueName }) => ValueName).join('、') : typed,
      ]),
  );

/** As the seller's form reads them back. */
export const toStoredAttributes = (request: Stated): StoredAttribute[] =>
  statedAttributes(request).map(({ field, chosen, typed }) => ({
    AttributeTypeId: field.TypeId,
    AttributeId: chosen.map(({ ValueId }) => ValueId).join(','),
    AttributeValue: chosen.length > 0 ? '' : typed,
  }));

/** What the seller of goods that are part of the seed must have stated. */
export const inferAttributes = ({ goodsTypeId, attributes }: Goods): Stated['ShopAttributeInfoList'] =>
  attributesAskedOf(goodsTypeId).map(({ TypeId, TypeName = '', FormType, AttributeValueList }) => {
    const held = attributes[TypeName] ?? '';
    const [first, ...others] = AttributeValueList ?? [];
    const option = others.find(({ ValueName }) => ValueName === held) ?? first;
    const typed = FormType === AttributeKind.NumberRange ? String(Number.parseInt(held, 10) || 80) : held;
    return { ShopAttributeTypeId: String(TypeId), ShopAttributeTypeValue: String(option?.ValueId ?? typed) };
  });
