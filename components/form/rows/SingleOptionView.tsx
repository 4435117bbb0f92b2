import { useState } from 'react';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { type FormRecord, optionsOf } from '#/core/forms/records';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';
import { isFilled } from '#/core/validation/emptiness';
import { OptionGridRow } from './OptionGridRow';
import { rowStyles } from './rowStyles';

interface SingleOptionViewProps {
  item: FormRecord;
  /** The option to show while the field has no `Value`. */
  defaultIndex?: number;
  moreBtnTitle: string;
  visible?: boolean;
  onCompleteSelect?: (option: string, index: number) => void;
  onPressMore?: () => void;
}

/** The option row of the compact layout. */
export function SingleOptionView(props: SingleOptionViewProps) {
  const { item, defaultIndex = NOT_CHOSEN } = props;
  const options = optionsOf(item);
  const given = isFilled(item.Value)
    ? { index: options.lastIndexOf(item.Value), text: item.Value }
    : { index: defaultIndex, text: options[defaultIndex] };
  const [chosen, setChosen] = useUntilRedraw(props, given);

  // If the value is none of the options, the same chip stays highlighted.
  const [highlighted, setHighlighted] = useState(chosen.index);
  const isForeign = chosen.index === NOT_CHOSEN && chosen.text !== undefined;
  if (!isForeign && highlighted !== chosen.index) setHighlighted(chosen.index);

  if (props.visible === false) return null;
  return (
    <OptionGridRow
      title={item.FldName}
      isRequired={item.IsRequired}
      tips={item.MDefaultTip}
      value={chosen.text}
      options={options}
      chosen={[highlighted]}
      moreTitle={props.moreBtnTitle}
      style={rowStyles.ruled}
      onChoose={(index, text) => {
        setChosen({ index, text });
        props.onCompleteSelect?.(text, index);
      }}
      onMore={props.onPressMore}
    />
  );
}
