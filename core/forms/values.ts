/** The value of a goods attribute while its form is filled in. */
export interface AttrFieldValue {
  /** The attribute's `FormType`. */
  FldType: number | string;
  FldId: string;
  InputValue?: string;
  /** The indexes of the chosen options. */
  OptionValue?: readonly number[];
}

/** The value of a server-defined field while its form is filled in. */
export interface FormFieldValue {
  FldId: string;
  FldType: number | string;
  /** A choice holds its option's index, or on the order-confirm screens its text. */
  FldValue?: string | number | null;
  SpecialAttribute?: number | string | null;
}

/** The part of a `GeneralFormField` that the checks read. Each value has the same index as its definition. */
export interface FieldDefinition {
  FldGuid?: string;
  FldType: number | string;
  IsRequired?: boolean | number | null;
  ErrorTip?: string | null;
  MFldDesc?: string | null;
}

/** What a check has found wrong with one field. Shown beside the title of its row. */
export interface FieldCheckResult {
  section: number;
  row: number;
  error: string;
}
