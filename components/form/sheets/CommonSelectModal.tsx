import { type Ref, useImperativeHandle, useState } from 'react';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { FormSheet, SheetHeader } from './FormSheet';
import { TickList } from './TickList';

export interface CommonSelectModalHandle {
  showModal(
    title: string,
    options: readonly string[],
    selected: number,
    tips: string | null | undefined,
    marksPresets: boolean,
    section: number,
    row: number,
  ): void;
  hideModal(): void;
}

interface CommonSelectModalProps {
  ref?: Ref<CommonSelectModalHandle>;
  selectComplete?: (
    index: number,
    sectionIndex: number,
    rowIndex: number,
    title: string,
    options: readonly string[],
  ) => void;
  /** The background was tapped. */
  selectCancel?: () => void;
}

const HIDDEN = {
  visible: false,
  title: '',
  options: [] as readonly string[],
  selected: NOT_CHOSEN,
  tips: '',
  marksPresets: false,
  section: 0,
  row: 0,
};

/** The tick list for owners that hold a handle. Only `hideModal` closes it. */
export function CommonSelectModal({ ref, selectComplete, selectCancel }: CommonSelectModalProps) {
  const [sheet, setSheet] = useState(HIDDEN);
  const { title, options } = sheet;

  useImperativeHandle(ref, () => ({
    showModal: (title, options, selected, tips, marksPresets, section, row) =>
      setSheet({ visible: true, title, options, selected, tips: tips ?? '', marksPresets, section, row }),
    hideModal: () => setSheet(HIDDEN),
  }));

  return (
    <FormSheet visible={sheet.visible} label={title} tips={sheet.tips} onBackgroundTap={selectCancel}>
      <SheetHeader title={title} height={47} ruled />
      <TickList
        options={options}
        ticked={sheet.selected}
        marksPresets={sheet.marksPresets}
        onPress={(index) => {
          setSheet({ ...sheet, selected: index });
          selectComplete?.(index, sheet.section, sheet.row, title, options);
        }}
      />
    </FormSheet>
  );
}
