import type { AttrFormField, StoredAttribute } from '#/core/api/goods/publishing';
import { AttributeKind } from '#/core/api/goods/shopAttributes';
import { AttrType } from '#/core/forms/fieldTypes';
import type { AttrFieldValue } from '#/core/forms/values';

export const isTypedAttribute = ({ FormType }: AttrFormField) =>
  [AttrType.Number, AttrType.Text].includes(Number(FormType));

/** The one-page forms never show the anti-fraud reminder, and always submit its first option. */
export const isReminder = (field: AttrFormField) =>
  !isTypedAttribute(field) && Boolean(field.TypeName?.includes('防骗提醒'));

/** A number is stored with its unit behind it. */
function typedText({ FormType, Unit }: AttrFormField, { AttributeValue }: StoredAttribute) {
  const text = AttributeValue ?? '';
  return Number(FormType) === AttrType.Number && Unit ? text.replace(Unit, '') : text;
}

function chosenOptions({ AttributeValueList }: AttrFormField, { AttributeId }: StoredAttribute) {
  const ids = String(AttributeId ?? '').split(',');
  return (AttributeValueList ?? []).flatMap(({ ValueId }, index) =>
    ids.includes(String(ValueId)) ? [index] : [],
  );
}

/** The value that an attribute starts with: the one stored with the goods, or none. */
function startValue(
  field: AttrFormField,
  stored: readonly StoredAttribute[],
  showsReminder: boolean,
): AttrFieldValue {
  const FldId = String(field.TypeId);
  const value = { FldType: field.FormType, FldId, InputValue: '', OptionValue: [] };
  if (!showsReminder && isReminder(field)) return { ...value, OptionValue: [0] };

  const earlier = stored.find(({ AttributeTypeId }) => String(AttributeTypeId) === FldId);
  if (!earlier) return value;
  return isTypedAttribute(field)
    ? { ...value, InputValue: typedText(field, earlier) }
    : { ...value, OptionValue: chosenOptions(field, earlier) };
}

export const startAttributes = (
  fields: readonly AttrFormField[] | null | undefined,
  stored?: readonly StoredAttribute[] | null,
  { showsReminder = false } = {},
) => (fields ?? []).map((field) => startValue(field, stored ?? [], showsReminder));

const CHOICES = [AttributeKind.Single, AttributeKind.Select, AttributeKind.Multiple];

/**
 * What is submitted: the typed text, or the ids of the chosen options. Fields of other kinds are sent empty, since the
 * service takes no value for them.
 */
export function submittedAttribute(
  field: AttrFormField,
  { InputValue = '', OptionValue = [] }: Partial<AttrFieldValue> = {},
) {
  const chosen = CHOICES.includes(Number(field.FormType)) ? OptionValue : [];
  const ids = chosen.flatMap((index) => field.AttributeValueList?.[index]?.ValueId ?? []);
  return {
    ShopAttributeTypeId: String(field.TypeId),
    ShopAttributeTypeValue: isTypedAttribute(field) ? InputValue : [...new Set(ids)].join(','),
  };
}
