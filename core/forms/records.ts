import { FieldType, SpecialAttribute } from '#/core/api/form/codes';
import type { FormValue, GeneralFormField } from '#/core/api/form/generalForm';
import { checkFormDatasCompleted, checkFormDataValidity } from '#/core/forms/checks';
import { FIELD_RULES, NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { handleSpecifiedTypeFormData, unsignedAddress } from '#/core/forms/submission';
import type { FormFieldValue } from '#/core/forms/values';
import { Helper, isFilled } from '#/core/validation/emptiness';
import { isASCCII, isContainSpace } from '#/core/validation/texts';

/** Decides the row that each field type gets, and the form in which values are submitted. */
export type FormLayout = 'publish' | 'wizard' | 'confirm' | 'compact';

/** A field together with what has been entered into it. */
export interface FormRecord extends Omit<GeneralFormField, 'FldGuid'> {
  /** Missing on a row that a screen adds itself. */
  FldGuid?: string;
  /** The typed text, the picture, or the text of what was chosen. */
  Value?: string;
  /** The options of a choice that a screen adds itself. They replace the texts in `MFldDesc`, and may contain "|". */
  options?: string[];
  /** The position of the chosen option. */
  SelectIndex?: number;
  /** Shown in a picker's row that has neither a value nor a description. */
  defaultIndexTxt?: string;
}

const isOptionField = ({ FldType }: FormRecord) => FIELD_RULES.get(FldType)?.input === 'option';

export const optionsOf = ({ options, MFldDesc }: FormRecord) =>
  options ?? (isFilled(MFldDesc) ? MFldDesc.split('|') : []);

/** In these layouts the anti-fraud reminder is never shown, and always carries its first option. */
export const answersItself = (record: FormRecord, layout: FormLayout) =>
  (layout === 'publish' || layout === 'confirm') &&
  isOptionField(record) &&
  record.FldName.includes('防骗提醒');

/** The records that a form starts with, from its fields and the values that were saved earlier. */
export function toRecords(
  fields: readonly FormRecord[],
  layout: FormLayout,
  saved: readonly Partial<FormValue>[] = [],
) {
  return fields.map((field): FormRecord => {
    const record = { ...field, FldName: field.FldName ?? '', FldType: Number(field.FldType) };
    const options = isOptionField(record) ? optionsOf(record) : [];
    if (answersItself(record, layout)) return { ...record, Value: options[0], SelectIndex: 0 };

    const Value = saved.find(({ FldId }) => FldId && FldId === field.FldGuid)?.FldValue;
    if (!isFilled(Value)) return record;
    return { ...record, Value, SelectIndex: options.includes(Value) ? options.indexOf(Value) : undefined };
  });
}

/** Whether a layout belongs to a seller's form, whose values have rules of their own. */
const isSellers = (layout: FormLayout) => layout === 'publish' || layout === 'wizard';

/** The records as a seller's form submits them: a choice is the index of its option. */
const toValueList = (records: readonly FormRecord[]) =>
  records.map(
    (record): FormFieldValue => ({
      FldId: record.FldGuid ?? '',
      FldType: record.FldType,
      FldValue: isOptionField(record) ? (record.SelectIndex ?? NOT_CHOSEN) : (record.Value ?? ''),
      SpecialAttribute: record.SpecialAttribute,
    }),
  );

/**
 * A picture's address without a file id before it. With a file id, it is sent unchanged, since the service signs it
 * again.
 */
const BARE_ADDRESS = /^(https?:)?\/\//;

/** What is submitted: one pair for each field, in the fields' order. */
export function toFormValues(records: readonly FormRecord[], layout: FormLayout): FormValue[] {
  if (isSellers(layout)) {
    const pairs = handleSpecifiedTypeFormData(toValueList(records), records);
    return pairs.map(({ FldId, FldValue }) => ({ FldId, FldValue: String(FldValue ?? '') }));
  }
  return records.map(({ FldGuid, FldType, Value }) => {
    const isAddress = FIELD_RULES.get(FldType)?.input === 'upload' && BARE_ADDRESS.test(Value ?? '');
    const FldValue = isFilled(Value) ? Value : '';
    return { FldId: FldGuid, FldValue: isAddress ? unsignedAddress(FldValue) : FldValue };
  });
}

/** Returns an error for each required field without a value. */
export function findMissing(records: readonly FormRecord[], layout: FormLayout, section = 0) {
  if (isSellers(layout))
    return checkFormDatasCompleted(toValueList(records), records, 'GeneralForm', section);
  const values = records.map(({ FldType, Value }) => ({ FldType, FldValue: Value }));
  return checkFormDatasCompleted(values, records, 'GeneralForm', section, true);
}

/** Returns an error for each value that is not in the format of its type. */
export const findMalformed = (records: readonly FormRecord[], section = 0) =>
  checkFormDataValidity(toValueList(records), 'GeneralForm', section);

export const CommonOrderSureUtils = {
  /** The toast for a required field that has no value. */
  getToastText(FldType: FieldType, FldName: string) {
    const input = FIELD_RULES.get(FldType)?.input;
    if (input === 'option' || input === 'picker') return `${FldName}未选择`;
    return FldType === FieldType.Picture ? `${FldName}未上传` : `${FldName}未正确填写`;
  },
};

/** What to toast about the first required field that is empty or blank, when there is one. */
export function missingValueComplaint(records: readonly FormRecord[]) {
  const missing = records.find(({ IsRequired, Value }) => IsRequired && Helper.isEmpty(Value));
  return missing && CommonOrderSureUtils.getToastText(missing.FldType, missing.FldName);
}

/** What to toast when an account text holds anything but visible ASCII characters. */
export function accountTextComplaint(records: readonly FormRecord[]) {
  const isFaulty = ({ FldType, Value }: FormRecord) =>
    FldType === FieldType.VisibleAscii && isFilled(Value) && !isASCCII(Value);
  return records.some(isFaulty) ? '账号文本未正确填写' : undefined;
}

const { Password, PasswordRepeat, Role, RoleRepeat } = SpecialAttribute;

const valuesOf = (records: readonly FormRecord[], part: SpecialAttribute) =>
  records.filter((record) => Number(record.SpecialAttribute) === part).map(({ Value }) => Value);

/** The text of the field with this `SpecialAttribute`, or "". */
export const textIn = (records: readonly FormRecord[], part: SpecialAttribute) =>
  valuesOf(records, part)[0] ?? '';

/** What to toast when a role's name holds white space. Screens differ in the fields that they test. */
export function roleSpaceComplaint(records: readonly FormRecord[], parts = [Role, RoleRepeat]) {
  const names = parts.flatMap((part) => valuesOf(records, part));
  return names.some((name) => isFilled(name) && isContainSpace(name))
    ? '您的角色包含空格，无法购买'
    : undefined;
}

function differ(records: readonly FormRecord[], part: SpecialAttribute, repeat: SpecialAttribute) {
  const [first] = valuesOf(records, part);
  const [second] = valuesOf(records, repeat);
  return isFilled(first) && isFilled(second) && first !== second;
}

/** What to toast when the role and its repeat are both filled in, and differ. */
export const roleRepeatComplaint = (records: readonly FormRecord[], repeat = RoleRepeat) =>
  differ(records, Role, repeat) ? '确认收货角色与收货角色填写的信息不一致' : undefined;

export const passwordRepeatComplaint = (records: readonly FormRecord[]) =>
  differ(records, Password, PasswordRepeat) ? '两次输入的密码不一致，请重新输入' : undefined;
