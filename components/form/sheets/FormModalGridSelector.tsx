import { OptionSheet, type OptionSheetSubject } from './OptionSheet';
import { useShowing } from './useShowing';

interface FormModalGridSelectorProps extends OptionSheetSubject {
  defaultIndexes?: readonly number[];
  isMultiSelect?: boolean;
  sectionIndex?: number;
  rowIndex?: number;
  /** Also called for a tap on the background, with the options chosen by then. */
  onCompletion?: (sectionIndex: number, rowIndex: number, indexes: number[]) => void;
  /** The background was tapped. Set `visible` to false here and in `onCompletion`. */
  onHiddeModal?: () => void;
}

/** All options of a wizard field, in a grid with a search box. Several choices count once the grid is closed. */
export function FormModalGridSelector({
  defaultIndexes,
  isMultiSelect,
  sectionIndex = 0,
  rowIndex = 0,
  onCompletion,
  onHiddeModal,
  ...sheet
}: FormModalGridSelectorProps) {
  const { visible, hide } = useShowing(sheet.visible);

  function report(indexes: number[]) {
    hide();
    onCompletion?.(sectionIndex, rowIndex, indexes);
  }

  function leave(indexes: number[]) {
    report(indexes);
    onHiddeModal?.();
  }

  return (
    <OptionSheet
      {...sheet}
      look="wizard"
      visible={visible}
      chosen={defaultIndexes}
      multiple={isMultiSelect}
      onChoose={report}
      onLeave={leave}
      onBack={leave}
    />
  );
}
