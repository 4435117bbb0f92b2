/** The working value of a goods attribute. */
export interface AttrFieldValue {
  /** The attribute's `FormType`. */
  FldType: number | string;
  FldId: string;
  InputValue?: string;
  /** The indexes of the chosen options. */
  OptionValue?: readonly number[];
}

/** The working value of a server-defined field. */
export interface FormFieldValue {
  FldId: string;
  FldType: number | string;
  /** A choice holds its option's index, or on the order-confirm screens its text. */
  FldValue?: string | number | null;
  SpecialAttribute?: number | string | null;
}

/** What the checks read of a `GeneralFormField`. Definitions and values share their indexes. */
export interface FieldDefinition {
  FldGuid?: string;
  FldType: number | string;
  IsRequired?: boolean | number | null;
  ErrorTip?: string | null;
  MFldDesc?: string | null;
}

/** One finding, shown beside the title of its row. */
export interface FieldCheckResult {
  section: number;
  row: number;
  error: string;
}
