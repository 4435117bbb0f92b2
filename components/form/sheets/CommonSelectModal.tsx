import Zap from 'lucide-react-native/icons/zap';
import { type Ref, useImperativeHandle, useState } from 'react';
import { ThemeColor } from '#/core/constants/colors';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { OptionSheet } from './OptionSheet';

interface ShownList {
  title: string;
  options: readonly string[];
  selected: number;
  tips?: string | null;
  /** Marks every option as a preset, except the first, which means "no preset". */
  marksPresets?: boolean;
  section?: number;
  row?: number;
}

export interface CommonSelectModalHandle {
  showModal(list: ShownList): void;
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

const PRESET_MARK = <Zap size={14} color={ThemeColor} fill={ThemeColor} />;

/** A list with a tick on the chosen text, opened through its `ref`. Only `hideModal` closes it. */
export function CommonSelectModal({ ref, selectComplete, selectCancel }: CommonSelectModalProps) {
  const [list, setList] = useState<ShownList>();
  useImperativeHandle(ref, () => ({ showModal: setList, hideModal: () => setList(undefined) }));
  const { title = '', options = [], selected, tips, marksPresets, section = 0, row = 0 } = list ?? {};

  return (
    <OptionSheet
      look="list"
      visible={list !== undefined}
      title={title}
      data={options}
      defaultTips={tips}
      chosen={[selected]}
      icons={marksPresets ? options.map((_text, index) => index > 0 && PRESET_MARK) : undefined}
      onChoose={([index = NOT_CHOSEN]) => selectComplete?.(index, section, row, title, options)}
      onLeave={selectCancel}
    />
  );
}
