import type { StyleProp, ViewStyle } from 'react-native';
import type { TextFieldProps } from '#/components/inputs/TextField';
import type { FormRecord } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';

/** What the rows of a form have in common. */
export interface FormRowProps {
  title: string;
  isRequired?: boolean;
  /** Merged over the row's own style. */
  extraStyle?: StyleProp<ViewStyle>;
  /** The row's position. Passed to the callbacks, so that one handler can serve several rows. */
  sectionIndex?: number;
  rowIndex?: number;
}

/** The additional props of text rows. */
export interface TextRowProps
  extends FormRowProps,
    Pick<TextFieldProps, 'placeholder' | 'maxLength' | 'keyboardType'> {
  /** The current text, for a parent that stores what `onSaveText` reports. */
  content?: string;
  showTipsIcon?: boolean;
  disableInteraction?: boolean;
  onSaveText?: (text: string, sectionIndex: number, rowIndex: number) => void;
  onEndEditing?: (text: string, sectionIndex: number, rowIndex: number) => void;
  tapDefaultTips?: (sectionIndex: number, rowIndex: number) => void;
}

export type PickerKind = 'options' | 'route' | 'servers' | 'tips';

/** The sheet that is open, and the row that opened it. */
export interface Opening {
  kind: PickerKind;
  row: number;
  record: FormRecord;
}

/** The property of a field that shows as the tip on the sheet of all its options. */
export type OptionsTip = 'MDefaultTip' | 'MDescribeInfo';

/** The differences between screens that use the same layout. */
export interface RowVariants {
  /** Publish: tall chips, the field's length limit, and the route picker with buttons. */
  receivingOffer?: boolean;
  /** Confirm: a picture's value is only its URL, without the file id in front. */
  bareAddresses?: boolean;
  /** Confirm: the text of a route row that has neither a value nor a description. */
  defaultIndexTxt?: string;
  /** Confirm: the rows that the screen adds (`ReadOnly`) can't be edited. Elsewhere, the user types in such rows. */
  hasReadOnlyLines?: boolean;
  /** Compact: typed text is aligned right. */
  isRight?: boolean;
  /** Compact: the user types routes and servers, since the form belongs to no game. */
  typedServers?: boolean;
  /** All but compact: merged over each row's own style. */
  extraStyle?: StyleProp<ViewStyle>;
  /** All but compact: called when the user has finished editing a text row. */
  onEndEditing?: (text: string, field: FormRecord) => void;
}

/** What a layout needs to draw one field. */
export interface LayoutRowProps extends RowVariants {
  record: FormRecord;
  finding?: FieldCheckResult;
  /** Locks the row: it is greyed out, and takes no touch. */
  disableInteraction?: boolean;
  setValue: (value: string, selectIndex?: number) => void;
  open: (kind: PickerKind) => void;
}
