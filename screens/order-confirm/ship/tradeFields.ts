import { FieldType } from '#/core/api/form/codes';
import type { ShipperTerms } from '#/core/api/goods/receiveConfig';
import type { FormRecord } from '#/core/forms/records';

const choice = (FldName: string, options: string[] | null | undefined): FormRecord => ({
  FldName,
  FldType: FieldType.Choice,
  IsRequired: 1,
  options: options ?? [],
});

/** What every shipper is asked, with the merchant's own options. */
export const tradeFieldsOf = (config: ShipperTerms | null, rolePlaceholder: string): FormRecord[] => [
  { FldName: '出货角色名称', FldType: FieldType.Text, IsRequired: 1, MFldDesc: rolePlaceholder },
  choice('交易方式', config?.DealWays),
  choice('交易地点', config?.Address),
];

/** The new fields. Those whose options have not changed keep what was entered. */
export const withEntered = (fields: readonly FormRecord[], entered: readonly FormRecord[]) =>
  fields.map((field, row) => {
    const before = entered[row];
    return before && String(before.options) === String(field.options) ? before : field;
  });

export const tradeValuesOf = ([role, way, place]: readonly FormRecord[]) => ({
  RoleName: role?.Value ?? '',
  TradeType: way?.Value ?? '',
  TradePlace: place?.Value ?? '',
});
