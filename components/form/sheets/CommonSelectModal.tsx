import Zap from 'lucide-react-native/icons/zap';
import { type Ref, useImperativeHandle, useState } from 'react';
import { ThemeColor } from '#/core/constants/colors';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { TickSheet } from './TickSheet';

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

const PRESET_MARK = <Zap size={14} color={ThemeColor} fill={ThemeColor} />;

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
    <TickSheet
      visible={sheet.visible}
      title={title}
      tips={sheet.tips}
      options={options}
      // The first option stands for using no preset.
      icons={sheet.marksPresets ? options.map((_text, index) => index > 0 && PRESET_MARK) : undefined}
      ticked={sheet.selected}
      onPress={(index) => {
        setSheet({ ...sheet, selected: index });
        selectComplete?.(index, sheet.section, sheet.row, title, options);
      }}
      onBackgroundTap={selectCancel}
    />
  );
}
