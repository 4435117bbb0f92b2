import { type ComponentProps, type ReactNode, useState } from 'react';
import { chosenAmong, OPTION_THROTTLE_MS } from '#/components/form/choices';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { CommonEmptyView } from '#/components/lists/CommonEmptyView';
import { CommonEmptyWithLine } from '#/components/lists/CommonEmptyWithLine';
import { toggled } from '#/core/forms/toggled';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { FormSheet, SheetButtons, SheetHeader } from './FormSheet';
import { type GridLook, SearchableGrid } from './SearchableGrid';
import { TickList } from './TickList';

interface Look {
  header?: Pick<ComponentProps<typeof SheetHeader>, 'height' | 'ruled' | 'titleStyle'>;
  /** Shows the options as a grid. Without this, they are a list with a tick on the chosen text. */
  grid?: GridLook;
  /** Several choices count only on "确定", not when the sheet is closed. */
  confirms?: boolean;
  throttleMs?: number;
}

const EMPTY_PAGE = <CommonEmptyView topMargin={24} />;
const EMPTY_LINE = <CommonEmptyWithLine hideImg topMargin={56} />;

/** The sheet's looks, for the different forms that open it. */
const LOOKS = {
  list: { header: { height: 47, ruled: true } },
  plain: { grid: { pills: true, amongEqual: 'last', empty: EMPTY_PAGE } },
  buyer: {
    header: { titleStyle: rowStyles.medium },
    grid: { amongEqual: 'last', empty: EMPTY_PAGE, outlinesSearch: true },
  },
  publish: { grid: { amongEqual: 'first', empty: EMPTY_LINE, keepsBlanks: true }, confirms: true },
  wizard: {
    header: { height: 40 },
    grid: { pills: true, amongEqual: 'first', empty: EMPTY_LINE },
    throttleMs: OPTION_THROTTLE_MS,
  },
} satisfies Record<string, Look>;

/** The props that all sheets of options share. */
export interface OptionSheetSubject {
  visible: boolean;
  data: readonly string[];
  title?: string;
  defaultTips?: string | null;
}

interface OptionSheetProps extends OptionSheetSubject {
  look: keyof typeof LOOKS;
  /** The positions chosen as the sheet opens. `undefined` and -1 stand for nothing. */
  chosen?: readonly (number | undefined)[];
  multiple?: boolean;
  searchable?: boolean;
  /** Shown before a list's texts, one for each option. Some options can have none. */
  icons?: readonly ReactNode[];
  onChoose: (chosen: number[]) => void;
  /** Called for a tap on the background, and `onBack` for the back key. Without a handler, neither does anything. */
  onLeave?: (chosen: number[]) => void;
  onBack?: (chosen: number[]) => void;
}

/** A field's options to choose from. Only the parent closes the sheet. */
export function OptionSheet(props: OptionSheetProps) {
  const { visible, data, title = '', multiple, searchable = true, onChoose, onLeave, onBack } = props;
  const { header, grid, confirms, throttleMs = 0 }: Look = LOOKS[props.look];
  const given = chosenAmong(props.chosen);

  // Compare by content. A list written inline is new in each render, and must not clear the ticks and the search.
  const subject = JSON.stringify([data, given, visible]);
  const fresh = { subject, search: '', chosen: given };
  const [state, setState] = useState(fresh);
  if (state.subject !== subject) setState(fresh);
  const { search, chosen } = state;
  const tick = (chosen: number[]) => setState({ ...state, chosen });

  function press(index: number) {
    const next = multiple ? toggled(chosen, index) : [index];
    tick(next);
    if (!multiple) onChoose(next);
  }
  const onPress = useThrottledPress(press, throttleMs, (index) => index);

  return (
    <FormSheet
      visible={visible}
      label={title}
      tips={props.defaultTips}
      onBackgroundTap={onLeave && (() => onLeave(chosen))}
      onBackKey={onBack && (() => onBack(chosen))}
    >
      <SheetHeader {...header} title={title} note={multiple ? '(可多选)' : undefined} />
      {grid ? (
        <SearchableGrid
          {...grid}
          options={data}
          chosen={chosen}
          multiple={multiple}
          search={search}
          onSearch={searchable ? (text) => setState({ ...state, search: text }) : undefined}
          onPress={onPress}
        />
      ) : (
        <TickList options={data} ticked={chosen[0]} icons={props.icons} onPress={onPress} />
      )}
      {multiple && confirms && (
        <SheetButtons outlined={['重置', () => tick([])]} filled={['确定', () => onChoose(chosen)]} />
      )}
    </FormSheet>
  );
}
