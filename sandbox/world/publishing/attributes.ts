import type { GoodsPublishRequest, StoredAttribute } from '#/core/api/goods/publishing';
import { AttributeKind } from '#/core/api/goods/shopAttributes';
import type { Goods } from '#/sandbox/world/goods/record';
import { attributesAskedOf, REMINDER } from '#/sandbox/world/publishing/terms';

type Stated = Pick<GoodsPublishRequest, 'GoodsType' | 'ShopAttributeInfoList'>;

/**
 * The attributes that a seller has filled in. A choice has the ids and names of its options. A number has its text with
 * the unit.
 */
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

/** The attributes as buyers see them. */
export const toAttributes = (request: Stated): Goods['attributes'] =>
  Object.fromEntries(
    statedAttributes(request)
      .filter(({ field }) => field.TypeName !== REMINDER.name)
      .map(({ field, chosen, typed }) => [
        field.TypeName,
        chosen.length > 0 ? chosen.map(({ ValueName }) => ValueName).join('、') : typed,
      ]),
  );

/** The attributes as the seller's form loads them for an edit. */
export const toStoredAttributes = (request: Stated): StoredAttribute[] =>
  statedAttributes(request).map(({ field, chosen, typed }) => ({
    AttributeTypeId: field.TypeId,
    AttributeId: chosen.map(({ ValueId }) => ValueId).join(','),
    AttributeValue: chosen.length > 0 ? '' : typed,
  }));

/** The attributes that the seller of seeded goods must have filled in. */
export const inferAttributes = ({ goodsTypeId, attributes }: Goods): Stated['ShopAttributeInfoList'] =>
  attributesAskedOf(goodsTypeId).map(({ TypeId, TypeName = '', FormType, AttributeValueList }) => {
    const held = attributes[TypeName] ?? '';
    const [first, ...others] = AttributeValueList ?? [];
    const option = others.find(({ ValueName }) => ValueName === held) ?? first;
    const typed = FormType === AttributeKind.NumberRange ? String(Number.parseInt(held, 10) || 80) : held;
    return { ShopAttributeTypeId: String(TypeId), ShopAttributeTypeValue: String(option?.ValueId ?? typed) };
  });
