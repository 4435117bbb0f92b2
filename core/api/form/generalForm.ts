import type { FieldType, FormObjectType, SpecialAttribute } from '#/core/api/form/codes';
import { get, service } from '#/core/api/service';

/** One field of a form that the service defines. */
export interface GeneralFormField {
  /** Submitted back as `FldId`. */
  FldGuid: string;
  FldName: string;
  FldType: FieldType;
  FldMaxLength?: number;
  /** The placeholder of a text, the options of a choice joined by "|", the description of a picture. */
  MFldDesc?: string | null;
  MDefaultTip?: string | null;
  IsRequired?: number | boolean;
  Unit?: string | null;
  SpecialAttribute?: SpecialAttribute;
  /** Replaces the usual message when a required value is missing. */
  ErrorTip?: string | null;
  TypeName?: string | null;
  MDescribeInfo?: string | null;
}

/** One filled-in field, as requests send it. */
export interface FormValue {
  FldId?: string;
  FldValue: string;
}

export interface FormQuery {
  /** The game; for the contact form and a prize's form, the form's own id. */
  ObjectId: string;
  /** The goods type, a value-added service, or "". */
  TypeId?: string;
  /** Coins can have a form type of their own, `BuyFormType`. */
  ObjectType: FormObjectType | number;
  goodsLastId?: string;
}

export const generalFormApi = service('form', {
  get: get<FormQuery, GeneralFormField[]>('/api/Form/GetGeneralForm'),
});

/** The same operation, as the order detail spells it. */
export const detailFormApi = service('form', {
  get: get<FormQuery, GeneralFormField[]>('/Api/Form/GetGeneralForm'),
});
