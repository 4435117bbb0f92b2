import { useState } from 'react';
import { chosenAmong, OPTION_THROTTLE_MS } from '#/components/form/choices';
import { CommonEmptyWithLine } from '#/components/lists/CommonEmptyWithLine';
import { toggled } from '#/core/forms/toggled';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { FormSheet, SheetHeader } from './FormSheet';
import { SearchableGrid } from './SearchableGrid';

interface FormModalGridSelectorProps {
  visible: boolean;
  data: readonly string[];
  title?: string;
  defaultIndexes?: readonly number[];
  defaultTips?: string | null;
  isMultiSelect?: boolean;
  sectionIndex?: number;
  rowIndex?: number;
  /** A tap on the background reports too: whatever is chosen then. */
  onCompletion?: (sectionIndex: number, rowIndex: number, indexes: number[]) => void;
  /** The background was tapped. Take `visible` back here and in `onCompletion`. */
  onHiddeModal?: () => void;
}

/** All options of a field of the wizard as a grid with a search box. Several choices count once it is closed. */
export function FormModalGridSelector(props: FormModalGridSelectorProps) {
  const { data, title = '', isMultiSelect = false, sectionIndex = 0, rowIndex = 0 } = props;
  const given = chosenAmong(props.defaultIndexes);

  // By content, so that lists written inline do not wipe what has been ticked and searched.
  const subject = JSON.stringify([data, given, props.visible]);
  const fresh = { subject, visible: props.visible, search: '', chosen: given };
  const [state, setState] = useState(fresh);
  if (state.subject !== subject) setState(fresh);

  const report = (indexes: number[]) => props.onCompletion?.(sectionIndex, rowIndex, indexes);

  const choose = useThrottledPress(
    (index: number) => {
      if (isMultiSelect) return setState({ ...state, chosen: toggled(state.chosen, index) });
      setState({ ...state, visible: false, chosen: [index] });
      report([index]);
    },
    OPTION_THROTTLE_MS,
    (index) => index,
  );

  function close() {
    setState({ ...state, visible: false });
    report(state.chosen);
    props.onHiddeModal?.();
  }

  return (
    <FormSheet
      visible={state.visible}
      label={title}
      tips={props.defaultTips}
      onBackgroundTap={close}
      onBackKey={close}
    >
      <SheetHeader title={title} height={40} note={isMultiSelect ? '(可多选)' : undefined} />
      <SearchableGrid
        options={data}
        chosen={state.chosen}
        search={{
          text: state.search,
          onChange: (search) => setState({ ...state, search }),
          offersClear: state.search !== '',
        }}
        amongEqual="first"
        chip={{ multiple: isMultiSelect, shape: 'pill', lines: 2 }}
        empty={<CommonEmptyWithLine hideImg topMargin={56} />}
        onPress={choose}
      />
    </FormSheet>
  );
}
