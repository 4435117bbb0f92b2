import { type Ref, useImperativeHandle, useState } from 'react';
import { OptionSheet } from './OptionSheet';

interface ShownGrid {
  title: string;
  options: readonly string[];
  selected: readonly number[];
  multiple?: boolean;
  searchable?: boolean;
  section?: number;
  row?: number;
}

export interface FormGridSelectModalHandle {
  showModal(grid: ShownGrid): void;
  hideModal(): void;
}

type Report = (sectionIndex: number, rowIndex: number, selectedIndexes: number[]) => void;

interface FormGridSelectModalProps {
  ref?: Ref<FormGridSelectModalHandle>;
  onCompletion?: Report;
  /** The background was tapped. The sheet stays until `hideModal`. */
  onClose?: Report;
}

/** A field's options as a grid, for one choice or several. */
export function FormGridSelectModal({ ref, onCompletion, onClose }: FormGridSelectModalProps) {
  const [grid, setGrid] = useState<ShownGrid>();
  const hideModal = () => setGrid(undefined);
  useImperativeHandle(ref, () => ({ showModal: setGrid, hideModal }));
  const { title, options = [], selected, multiple, searchable, section = 0, row = 0 } = grid ?? {};

  return (
    <OptionSheet
      look="publish"
      visible={grid !== undefined}
      title={title}
      data={options}
      chosen={selected}
      multiple={multiple}
      searchable={searchable}
      onChoose={(chosen) => {
        if (!multiple) hideModal();
        onCompletion?.(section, row, chosen);
      }}
      onLeave={onClose && ((chosen) => onClose(section, row, chosen))}
      onBack={hideModal}
    />
  );
}
