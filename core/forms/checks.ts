import type { AttrFormField } from '#/core/api/goods/publishing';
import { AttrType, FIELD_RULES, NOT_CHOSEN } from '#/core/forms/fieldTypes';
import type { AttrFieldValue, FieldCheckResult, FieldDefinition, FormFieldValue } from '#/core/forms/values';
import { Helper, isFilled } from '#/core/validation/emptiness';

type FormKind = 'AttrForm' | 'GeneralForm';

/** A value of an attribute form or of a general form. Each kind of form has only its own part of these fields. */
type WorkingValue = Partial<AttrFieldValue & FormFieldValue>;

const findings = (errors: (string | undefined)[], section: number): FieldCheckResult[] =>
  errors.flatMap((error, row) => (error ? [{ section, row, error }] : []));

function missingAttribute({ FldType, InputValue, OptionValue }: WorkingValue) {
  const typed = [AttrType.Number, AttrType.Text].includes(Number(FldType));
  if (typed) return Helper.isEmpty(InputValue) ? '请填写' : undefined;
  return Helper.isEmpty(OptionValue) ? '请选择' : undefined;
}

function missingField({ FldType, FldValue }: WorkingValue, strict: boolean) {
  const input = FIELD_RULES.get(Number(FldType))?.input;
  const blank = FldValue === '' || (strict && !FldValue);
  if (input === 'option' && Number(FldValue) === NOT_CHOSEN) return '请选择';
  if (input === 'picker' && Helper.isEmpty(FldValue)) return '请选择';
  if (input === 'upload' && (blank || FldValue === 0)) return '请上传';
  return blank ? '请填写' : undefined;
}

/**
 * Returns the required fields that are not filled in. Every attribute is required. With `strict`, a missing value, null
 * and 0 count as not filled in, too. Use `strict` for forms whose choices hold their text.
 */
export function checkFormDatasCompleted(
  values: readonly WorkingValue[],
  definitions: readonly (Partial<FieldDefinition> & Partial<Pick<AttrFormField, 'FormType'>>)[],
  kind: FormKind | undefined,
  section: number,
  strict = false,
) {
  const errors = definitions.map(({ FldType, IsRequired, ErrorTip }, row) => {
    const value = values[row] ?? {};
    if (kind === 'AttrForm') return missingAttribute(value);
    if (kind !== 'GeneralForm' || !IsRequired) return undefined;
    const error = missingField({ FldType, ...value }, strict);
    return error && isFilled(ErrorTip) ? ErrorTip : error;
  });
  return findings(errors, section);
}

function isWellFormed({ FldType, FldValue, InputValue }: WorkingValue, kind: FormKind | undefined) {
  if (kind === 'AttrForm') return Number(FldType) !== AttrType.Number || /^\d*$/.test(InputValue ?? '');
  if (kind !== 'GeneralForm' || Helper.isEmpty(FldValue)) return true;
  // Unlike elsewhere, a type that comes as a text matches no rule here, so the value passes.
  return FIELD_RULES.get(FldType)?.isWellFormed?.(String(FldValue)) ?? true;
}

/** The filled fields whose value is not in the format of their type. */
export function checkFormDataValidity(
  values: readonly WorkingValue[],
  kind: FormKind | undefined,
  section: number,
) {
  return findings(
    values.map((value) => (isWellFormed(value, kind) ? undefined : '格式错误')),
    section,
  );
}
