import { useState } from 'react';
import { type OptionTexts, textsOf } from '#/components/form/choices';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { CommonEmptyView } from '#/components/lists/CommonEmptyView';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { useDraft } from '#/core/hooks/useDraft';
import { FormSheet, SheetHeader } from './FormSheet';
import { SearchableGrid } from './SearchableGrid';

interface SingSelectCheckMoreProps {
  visible: boolean;
  data: OptionTexts;
  title?: string;
  defaultTips?: string | null;
  /** The one chosen index; -1 for none. */
  defaultIndexes?: number;
  sectionIndex?: number;
  rowIndex?: number;
  /** The buyer's look, which has no tips band. */
  isBuy?: boolean;
  /** The sheet stays until `visible` goes. */
  onCompletion?: (item: string, index: number, sectionIndex: number, rowIndex: number) => void;
  onHiddeModal?: () => void;
}

/** A field's options as a grid with a search box, for one choice. */
export function SingSelectCheckMore(props: SingSelectCheckMoreProps) {
  const { title = '', isBuy, defaultIndexes = NOT_CHOSEN, sectionIndex = 0, rowIndex = 0 } = props;
  const options = textsOf(props.data);
  const [visible, setVisible] = useDraft(props.visible);

  // By content, so that a list written inline does not wipe the search.
  const subject = JSON.stringify([options, defaultIndexes, props.visible]);
  const fresh = { subject, search: '', chosen: defaultIndexes };
  const [state, setState] = useState(fresh);
  if (state.subject !== subject) setState(fresh);

  function hide() {
    setVisible(false);
    props.onHiddeModal?.();
  }

  return (
    <FormSheet
      visible={visible}
      label={title}
      tips={isBuy ? null : props.defaultTips}
      onBackgroundTap={hide}
      onBackKey={hide}
    >
      <SheetHeader title={title} titleStyle={isBuy && rowStyles.medium} />
      <SearchableGrid
        options={options}
        chosen={[state.chosen]}
        search={{
          text: state.search,
          onChange: (search) => setState({ ...state, search }),
          offersClear: state.search !== '',
          outlined: isBuy,
        }}
        amongEqual="last"
        chip={isBuy ? { shape: 'box', lines: 1 } : { shape: 'pill', lines: 2 }}
        empty={<CommonEmptyView topMargin={24} />}
        onPress={(index, text) => {
          setState({ ...state, chosen: index });
          props.onCompletion?.(text, index, sectionIndex, rowIndex);
        }}
      />
    </FormSheet>
  );
}
