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
  /** The row's place. Its callbacks hand it back, so that one handler serves several rows. */
  sectionIndex?: number;
  rowIndex?: number;
}

/** What those for typed text add to that. */
export interface TextRowProps
  extends FormRowProps,
    Pick<TextFieldProps, 'placeholder' | 'maxLength' | 'keyboardType'> {
  /** The text itself, for an owner that stores what `onSaveText` reports. */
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

/** The text of a field that the full sheet of its options shows as a tip. */
export type OptionsTip = 'MDefaultTip' | 'MDescribeInfo';

/** The points in which screens of one layout differ. */
export interface RowVariants {
  /** Publish: tall chips, the field's length limit, and the route picker with buttons. */
  receivingOffer?: boolean;
  /** Confirm: a picture's value is its address alone, without the file id in front. */
  bareAddresses?: boolean;
  /** Confirm: stands in a route row that has neither a value nor a description. */
  defaultIndexTxt?: string;
  /** Confirm: a line that the screen has added can only be read. Elsewhere its type is one of text. */
  hasReadOnlyLines?: boolean;
  /** Compact: typed text is aligned right. */
  isRight?: boolean;
  /** Compact: routes and servers are typed, for a form that belongs to no game. */
  typedServers?: boolean;
  /** All but compact: merged over each row's own style. */
  extraStyle?: StyleProp<ViewStyle>;
  /** All but compact: the typing into a text row has ended. */
  onEndEditing?: (text: string, field: FormRecord) => void;
}

/** What a layout needs to draw one field. */
export interface LayoutRowProps extends RowVariants {
  record: FormRecord;
  finding?: FieldCheckResult;
  /** Veils the row, which then takes no touch. */
  disableInteraction?: boolean;
  setValue: (value: string, selectIndex?: number) => void;
  open: (kind: PickerKind) => void;
}
