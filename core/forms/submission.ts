import { FIELD_RULES, NOT_CHOSEN } from '#/core/forms/fieldTypes';
import type { FieldDefinition, FormFieldValue } from '#/core/forms/values';
import { isFilled } from '#/core/validation/emptiness';

/** The row that shows the chosen publish preset. It is no field of the form. */
const QUICK_PUBLISH_ROW = 'QuickPublish';

/** A signature expires, so the services store a picture's address without it, and without the scheme. */
export function unsignedAddress(address: string) {
  const signed = address.includes('AccessKeyId') && address.includes('Expires');
  return signed ? (address.match(/\/\/[^?]*/)?.[0] ?? address) : address;
}

function submittedValue(
  { FldId, FldType, FldValue }: FormFieldValue,
  definitions: readonly FieldDefinition[],
) {
  if (FldValue === NOT_CHOSEN) return '';
  const input = FIELD_RULES.get(Number(FldType))?.input;
  if (input === 'upload' && typeof FldValue === 'string') return unsignedAddress(FldValue);

  const definition = definitions.find((each) => each.FldGuid === FldId);
  if (input !== 'option' || !definition) return FldValue;
  if (!isFilled(definition.MFldDesc) || Number(FldValue) === NOT_CHOSEN) return '';
  return definition.MFldDesc.split('|')[Number.parseInt(String(FldValue), 10)];
}

/** The entered values as requests send them, under `FormValues` and similar keys. */
export function handleSpecifiedTypeFormData(
  values: readonly FormFieldValue[],
  definitions: readonly FieldDefinition[],
) {
  return values
    .filter((value) => value.FldId !== QUICK_PUBLISH_ROW)
    .map((value) => ({ FldId: value.FldId, FldValue: submittedValue(value, definitions) }));
}
