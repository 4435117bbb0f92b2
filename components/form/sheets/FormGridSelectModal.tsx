import { type Ref, useImperativeHandle, useState } from 'react';
import { chosenAmong, type OptionTexts, textsOf } from '#/components/form/choices';
import { CommonEmptyWithLine } from '#/components/lists/CommonEmptyWithLine';
import { toggled } from '#/core/forms/toggled';
import { FormSheet, SheetButtons, SheetHeader } from './FormSheet';
import { SearchableGrid } from './SearchableGrid';

export interface FormGridSelectModalHandle {
  /** This sheet has no band, so the tips are not shown. */
  showModal(
    options: OptionTexts,
    title: string,
    tips: string | null | undefined,
    selected: readonly number[],
    section: number,
    row: number,
    multiple: boolean,
    searchable?: boolean | null,
  ): void;
  hideModal(): void;
}

type Report = (sectionIndex: number, rowIndex: number, selectedIndexes: number[]) => void;

interface FormGridSelectModalProps {
  ref?: Ref<FormGridSelectModalHandle>;
  onCompletion?: Report;
  /** The background was tapped. The sheet stays until `hideModal`. */
  onClose?: Report;
}

const HIDDEN = {
  visible: false,
  options: [] as string[],
  title: '',
  selected: [] as number[],
  section: 0,
  row: 0,
  multiple: false,
  searchable: true,
};

/** A field's options as a grid, for one choice or several. */
export function FormGridSelectModal({ ref, onCompletion, onClose }: FormGridSelectModalProps) {
  const [sheet, setSheet] = useState(HIDDEN);
  const [search, setSearch] = useState('');
  const { title, selected, section, row, multiple } = sheet;

  function hideModal() {
    setSheet(HIDDEN);
    setSearch('');
  }

  useImperativeHandle(ref, () => ({
    showModal: (options, title, _tips, selected, section, row, multiple, searchable) =>
      setSheet({
        visible: true,
        options: textsOf(options),
        title,
        selected: chosenAmong(selected),
        section,
        row,
        multiple,
        searchable: searchable ?? true,
      }),
    hideModal,
  }));

  function choose(index: number) {
    if (multiple) return setSheet({ ...sheet, selected: toggled(selected, index) });
    setSheet({ ...sheet, selected: [index], visible: false });
    onCompletion?.(section, row, [index]);
  }

  const close = onClose && (() => onClose(section, row, selected));
  const searchBox = { text: search, onChange: setSearch, offersClear: search.trim() !== '' };

  return (
    <FormSheet visible={sheet.visible} label={title} onBackgroundTap={close} onBackKey={hideModal}>
      <SheetHeader title={title} note={multiple ? '(可多选)' : undefined} />
      <SearchableGrid
        options={sheet.options}
        chosen={selected}
        search={sheet.searchable ? searchBox : undefined}
        amongEqual="first"
        chip={{ multiple }}
        empty={<CommonEmptyWithLine hideImg topMargin={56} />}
        onPress={choose}
      />
      {multiple && (
        <SheetButtons
          outlined={['重置', () => setSheet({ ...sheet, selected: [] })]}
          filled={['确定', () => onCompletion?.(section, row, selected)]}
        />
      )}
    </FormSheet>
  );
}
