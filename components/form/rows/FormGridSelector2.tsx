/*
 * Keeps the tapped options of a multiple choice and reports the whole list after each tap. The
 * parent's list is the starting point, and a new one overwrites the state.
 */
import { useState } from 'react';
import { chosenAmong } from '#/components/form/choices';
import type { FormRowProps } from '#/components/form/rowTypes';
import { toggled } from '#/core/forms/toggled';
import { OptionGridRow } from './OptionGridRow';

interface FormGridSelector2Props extends FormRowProps {
  dataSource: readonly string[];
  /** The chosen options, in the order in which they were chosen. A new list replaces what was tapped since. */
  defaultIndexes?: readonly number[];
  defaultTips?: string | null;
  moreBtnTitle?: string;
  visible?: boolean;
  onCompleteMultiSelect?: (sectionIndex: number, rowIndex: number, indexes: number[]) => void;
  onPressMore?: (rowIndex: number) => void;
}

/** The option row of the wizard for several choices. */
export function FormGridSelector2(props: FormGridSelector2Props) {
  const { dataSource, defaultIndexes, sectionIndex = 0, rowIndex = 0 } = props;
  const [chosen, setChosen] = useState(chosenAmong(defaultIndexes));
  const [followed, setFollowed] = useState(defaultIndexes);
  // Lists are compared by identity, so an equal but newly built array also resets the choice.
  // Updating during render avoids showing the old choice first, and `setFollowed` keeps the render
  // from repeating without end.
  if (followed !== defaultIndexes) {
    setFollowed(defaultIndexes);
    setChosen(chosenAmong(defaultIndexes));
  }

  function toggle(index: number) {
    const next = toggled(chosen, index);
    setChosen(next);
    props.onCompleteMultiSelect?.(sectionIndex, rowIndex, next);
  }

  // Comes after the hooks, so a hidden row keeps its choice.
  if (props.visible === false) return null;
  // Indexes without an option drop out of the text: with options "a", "b", "c", the choice [2, 0,
  // 7] reads "c,a".
  return (
    <OptionGridRow
      title={props.title}
      inWizard
      isRequired={props.isRequired}
      tips={props.defaultTips}
      value={chosen.flatMap((index) => dataSource[index] ?? []).join(',')}
      options={dataSource}
      chosen={chosen}
      multiple
      moreTitle={props.moreBtnTitle}
      style={props.extraStyle}
      onChoose={toggle}
      onMore={() => props.onPressMore?.(rowIndex)}
    />
  );
}
