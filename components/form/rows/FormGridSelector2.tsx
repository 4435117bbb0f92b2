import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { chosenAmong, OPTION_THROTTLE_MS } from '#/components/form/choices';
import { toggled } from '#/core/forms/toggled';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { OptionGridRow } from './OptionGridRow';
import { rowStyles } from './rowStyles';

interface FormGridSelector2Props {
  title?: string;
  isRequired?: boolean;
  dataSource: readonly string[];
  /** The chosen options, in the order of choosing. Another list replaces what has been tapped since. */
  defaultIndexes?: readonly number[];
  defaultTips?: string | null;
  moreBtnTitle?: string;
  visible?: boolean;
  extraStyle?: StyleProp<ViewStyle>;
  sectionIndex?: number;
  rowIndex?: number;
  onCompleteMultiSelect?: (sectionIndex: number, rowIndex: number, indexes: number[]) => void;
  onPressMore?: (rowIndex: number) => void;
}

/** The option row of the wizard for several choices. */
export function FormGridSelector2(props: FormGridSelector2Props) {
  const { dataSource, defaultIndexes, sectionIndex = 0, rowIndex = 0 } = props;
  const [chosen, setChosen] = useState(chosenAmong(defaultIndexes));
  const [followed, setFollowed] = useState(defaultIndexes);
  if (followed !== defaultIndexes) {
    setFollowed(defaultIndexes);
    setChosen(chosenAmong(defaultIndexes));
  }

  const toggle = useThrottledPress(
    (index: number) => {
      const next = toggled(chosen, index);
      setChosen(next);
      props.onCompleteMultiSelect?.(sectionIndex, rowIndex, next);
    },
    OPTION_THROTTLE_MS,
    (index) => index,
  );
  const openMore = useThrottledPress(() => props.onPressMore?.(rowIndex), OPTION_THROTTLE_MS);

  if (props.visible === false) return null;
  return (
    <OptionGridRow
      title={props.title}
      titleStyle={rowStyles.medium}
      isRequired={props.isRequired}
      tips={props.defaultTips}
      value={chosen.flatMap((index) => dataSource[index] ?? []).join(',')}
      options={dataSource}
      chosen={chosen}
      multiple
      moreTitle={props.moreBtnTitle}
      style={props.extraStyle}
      onChoose={toggle}
      onMore={openMore}
    />
  );
}
