import type { FormRowProps } from '#/components/form/rowTypes';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';
import { OptionGridRow } from './OptionGridRow';

interface FormGridSelectorProps extends FormRowProps {
  showTipsIcon?: boolean;
  dataSource: readonly string[];
  /** The chosen option. Store what `onCompleteSelect` reports, since each redraw returns to this option. */
  defaultIndex?: number;
  defaultTips?: string | null;
  moreBtnTitle?: string;
  showOptions?: boolean;
  /** Replaces the chosen option's text, but only in the row titled "方便交易时间". */
  subContent?: string;
  visible?: boolean;
  disableInteraction?: boolean;
  onCompleteSelect?: (sectionIndex: number, rowIndex: number, index: number, option: string) => void;
  onPressMore?: (sectionIndex: number, rowIndex: number) => void;
  tapTipsIcon?: () => void;
}

/** The option row of the wizard layout, for one choice. */
export function FormGridSelector(props: FormGridSelectorProps) {
  const { title, dataSource, showOptions = true, sectionIndex = 0, rowIndex = 0 } = props;
  const [chosen, setChosen] = useUntilRedraw(props, props.defaultIndex ?? NOT_CHOSEN);

  if (props.visible === false) return null;
  return (
    <OptionGridRow
      title={title}
      inWizard
      isRequired={props.isRequired}
      onTips={props.showTipsIcon && (() => props.tapTipsIcon?.())}
      tips={props.defaultTips}
      value={(title === '方便交易时间' && props.subContent) || dataSource[chosen]}
      options={dataSource}
      chosen={[chosen]}
      hidesOptions={!showOptions}
      moreTitle={props.moreBtnTitle}
      disabled={props.disableInteraction}
      style={props.extraStyle}
      onChoose={(index, option) => {
        setChosen(index);
        props.onCompleteSelect?.(sectionIndex, rowIndex, index, option);
      }}
      onMore={() => props.onPressMore?.(sectionIndex, rowIndex)}
    />
  );
}
