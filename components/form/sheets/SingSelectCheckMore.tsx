import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { OptionSheet, type OptionSheetSubject } from './OptionSheet';
import { useShowing } from './useShowing';

interface SingSelectCheckMoreProps extends OptionSheetSubject {
  /** The one chosen index; -1 for none. */
  defaultIndexes?: number;
  sectionIndex?: number;
  rowIndex?: number;
  /** The buyer's look, which has no tips band. */
  isBuy?: boolean;
  /** The sheet stays open until `visible` is false. */
  onCompletion?: (item: string, index: number, sectionIndex: number, rowIndex: number) => void;
  onHiddeModal?: () => void;
}

/** A field's options as a grid with a search box, for one choice. */
export function SingSelectCheckMore({
  defaultIndexes,
  sectionIndex = 0,
  rowIndex = 0,
  isBuy,
  onCompletion,
  onHiddeModal,
  ...sheet
}: SingSelectCheckMoreProps) {
  const { visible, hide } = useShowing(sheet.visible, onHiddeModal);
  return (
    <OptionSheet
      {...sheet}
      look={isBuy ? 'buyer' : 'plain'}
      visible={visible}
      defaultTips={isBuy ? null : sheet.defaultTips}
      chosen={[defaultIndexes]}
      onChoose={([index = NOT_CHOSEN]) =>
        onCompletion?.(sheet.data[index] ?? '', index, sectionIndex, rowIndex)
      }
      onLeave={hide}
      onBack={hide}
    />
  );
}
