import { FieldType } from '#/core/api/form/codes';
import { FileInfoType } from '#/core/api/upload/upload';
import { FIELD_RULES, NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { type FormRecord, optionsOf } from '#/core/forms/records';
import { isFilled } from '#/core/validation/emptiness';
import { FormGridSelector } from './rows/FormGridSelector';
import { FormInput } from './rows/FormInput';
import { FormSelector } from './rows/FormSelector';
import { FormTextView } from './rows/FormTextView';
import { FormUploadImg } from './rows/FormUploadImg';
import { InputTextView } from './rows/InputTextView';
import { ReadOnlyRow } from './rows/ReadOnlyRow';
import { rowStyles } from './rows/rowStyles';
import { SelectListView } from './rows/SelectListView';
import { SingleOptionView } from './rows/SingleOptionView';
import { UpLoadImgView } from './rows/UpLoadImgView';
import type { LayoutRowProps } from './rowTypes';

const pickerOf = ({ FldType }: FormRecord) => (FldType === FieldType.Route ? 'route' : 'servers');

const labelProps = ({ record, finding, extraStyle }: LayoutRowProps) => ({
  title: record.FldName,
  isRequired: Boolean(record.IsRequired),
  checkResult: finding,
  extraStyle,
});

const inputProps = (row: LayoutRowProps) => ({
  ...labelProps(row),
  content: row.record.Value,
  placeholder: row.record.MFldDesc || undefined,
  disableInteraction: row.disableInteraction,
});

const textProps = (row: LayoutRowProps) => ({
  ...inputProps(row),
  secureEntry: row.record.FldType === FieldType.Secret,
  digits: FIELD_RULES.get(row.record.FldType)?.digits,
  showTipsIcon: isFilled(row.record.MDefaultTip),
  onSaveText: (text: string) => row.setValue(text),
  onEndEditing: (text: string) => row.onEndEditing?.(text, row.record),
  tapDefaultTips: () => row.open('tips'),
});

const pictureProps = (row: LayoutRowProps) => ({
  ...labelProps(row),
  currentImg: row.record.Value,
  fileInfoType: FileInfoType.FormPicture,
  defaultTips: row.record.MDefaultTip,
  defaultDesc: row.record.MFldDesc,
  disableInteraction: row.disableInteraction,
  uploadSuccess: (value: string | null) => row.setValue(value ?? ''),
});

const selectorProps = (row: LayoutRowProps) => ({
  ...labelProps(row),
  dataSource: optionsOf(row.record),
  defaultIndexes: [row.record.SelectIndex ?? NOT_CHOSEN],
  defaultTips: row.record.MDefaultTip,
  onCompleteSelect: (_section: number, _row: number, [index]: number[], option = '') =>
    row.setValue(option, index),
  onPressMore: () => row.open('options'),
});

export function PublishRow(row: LayoutRowProps) {
  const { record, receivingOffer, open } = row;
  switch (record.FldType) {
    case FieldType.Picture:
    case FieldType.SwitchedPicture:
      return <FormUploadImg {...pictureProps(row)} />;
    case FieldType.Choice:
    case FieldType.ListChoice:
      return <FormSelector {...selectorProps(row)} bigItem={receivingOffer} />;
    case FieldType.Route:
    case FieldType.InterworkingServers:
      return (
        <FormInput
          {...inputProps(row)}
          placeholder={record.MFldDesc || '请选择'}
          selectorStyle
          showArrow
          textInputSelect={() => open(pickerOf(record))}
        />
      );
    default:
      return (
        <FormInput
          {...textProps(row)}
          unit={record.Unit}
          maxLength={(receivingOffer && record.FldMaxLength) || undefined}
        />
      );
  }
}

export function WizardRow(row: LayoutRowProps) {
  const { record, disableInteraction, extraStyle, setValue, open } = row;
  const shared = {
    title: record.FldName,
    isRequired: Boolean(record.IsRequired),
    disableInteraction,
    extraStyle,
  };
  switch (record.FldType) {
    case FieldType.LongText:
      return (
        <FormTextView
          {...shared}
          content={record.Value ?? ''}
          placeholder={`请输入${record.FldName}`}
          onSaveText={(text) => setValue(text)}
        />
      );
    case FieldType.Choice:
    case FieldType.ListChoice:
      return (
        <FormGridSelector
          {...shared}
          dataSource={optionsOf(record)}
          defaultIndex={record.SelectIndex}
          defaultTips={record.MDefaultTip}
          moreBtnTitle="选择其他>"
          onCompleteSelect={(_section, _row, index, option) => setValue(option, index)}
          onPressMore={() => open('options')}
        />
      );
    default:
      return <PublishRow {...row} extraStyle={[rowStyles.square, extraStyle]} />;
  }
}

export function ConfirmRow(row: LayoutRowProps) {
  const { record, bareAddresses, defaultIndexTxt, hasReadOnlyLines, open } = row;
  if (hasReadOnlyLines && record.FldType === FieldType.ReadOnly) return <ReadOnlyRow item={record} />;
  switch (record.FldType) {
    case FieldType.Picture:
    case FieldType.SwitchedPicture:
      return <FormUploadImg {...pictureProps(row)} exceptClass="buyconfirm" type={bareAddresses ? 1 : 0} />;
    case FieldType.Choice:
    case FieldType.ListChoice:
      return <FormSelector {...selectorProps(row)} isBuyConfirm />;
    case FieldType.Route:
      return <SelectListView item={{ defaultIndexTxt, ...record }} onSelectDialog={() => open('route')} />;
    case FieldType.InterworkingServers:
      return <SelectListView item={record} onSelectDialog={() => open('servers')} />;
    default:
      return <FormInput {...textProps(row)} />;
  }
}

export function CompactRow({ record, isRight, typedServers, setValue, open }: LayoutRowProps) {
  const text = (
    <InputTextView item={record} isRight={isRight} defaultInput={setValue} tapTipsIcon={() => open('tips')} />
  );
  switch (record.FldType) {
    case FieldType.Picture:
      return <UpLoadImgView item={record} uploadSuccess={setValue} />;
    case FieldType.Choice:
    case FieldType.ListChoice:
      return (
        <SingleOptionView
          item={record}
          defaultIndex={record.SelectIndex}
          moreBtnTitle="选择其他>"
          onCompleteSelect={setValue}
          onPressMore={() => open('options')}
        />
      );
    case FieldType.Route:
    case FieldType.InterworkingServers:
      if (typedServers) return text;
      return <SelectListView item={record} visible onSelectDialog={() => open(pickerOf(record))} />;
    default:
      return text;
  }
}
