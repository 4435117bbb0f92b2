/*
 * Shows a switch and, while it is on, a grid of options with the chosen one summed up beside the
 * switch. The position and the chosen index start from `open` and `defaultIndex`. A press changes
 * them here at once and is then reported to the parent. The two are separate: moving the switch
 * neither clears the chosen option nor reports it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import { FormLine } from '#/components/form/rows/FormLine';
import { rowStyles } from '#/components/form/rows/rowStyles';
import type { FormRowProps } from '#/components/form/rowTypes';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { useUntilRedraw } from '#/core/hooks/useUntilRedraw';

interface FormOptionsWithSwitcherProps extends Omit<FormRowProps, 'isRequired'> {
  open?: boolean;
  /** Locks the switch in its current position. */
  forceState?: boolean;
  /**
   * Unless this is set, the line gets no handler for tips, even if `tapTipsIcon` is given.
   */
  showTipsIcon?: boolean;
  dataSource?: readonly string[];
  defaultIndex?: number;
  switcherChanged?: (on: boolean) => void;
  /**
   * Gets the row's own `sectionIndex` and `rowIndex` back, 0 if missing, so that one handler can
   * serve several rows.
   */
  onCompleteSelect?: (sectionIndex: number, rowIndex: number, index: number) => void;
  tapTipsIcon?: () => void;
}

/** Adds "资金", unless the option says it already. */
const summaryOf = (period: string) => (period.includes('资金') ? period : `资金${period}`);

/** A switch that, while on, offers the periods for which a seller's funds are held. */
export function FormOptionsWithSwitcher(props: FormOptionsWithSwitcherProps) {
  const { title, dataSource = [], sectionIndex = 0, rowIndex = 0 } = props;
  const [isOn, setOn] = useUntilRedraw(props, props.open ?? false);
  const [selected, setSelected] = useUntilRedraw(props, props.defaultIndex ?? NOT_CHOSEN);
  // Undefined if the index points at no option, for instance while the list is empty, and then the
  // summary is left out. An option "保留7天" is summed up as "资金保留7天", and "资金保留7天" stays as it is.
  const period = dataSource[selected];

  return (
    <View style={[rowStyles.card, props.extraStyle]}>
      <FormLine
        title={title}
        lines={1}
        titleStyle={rowStyles.medium}
        onTips={props.showTipsIcon && (() => props.tapTipsIcon?.())}
      >
        <View style={rowStyles.valueSide}>
          {isOn && period !== undefined && (
            <Text numberOfLines={2} style={styles.summary}>
              {summaryOf(period)}
            </Text>
          )}
          <Switch
            label={title}
            size="small"
            value={isOn}
            disabled={props.forceState}
            onValueChange={(on) => {
              // Set before the callback, so the switch moves even if the parent does not listen.
              setOn(on);
              props.switcherChanged?.(on);
            }}
          />
        </View>
      </FormLine>
      {isOn && (
        <ChipGrid spread style={styles.chips}>
          {dataSource.map((option, index) => (
            <OptionChip
              key={index}
              label={option}
              lines={3}
              chosen={index === selected}
              onPress={() => {
                // Pressing the chosen option again does not undo the choice but reports the same
                // index again.
                setSelected(index);
                props.onCompleteSelect?.(sectionIndex, rowIndex, index);
              }}
            />
          ))}
        </ChipGrid>
      )}
    </View>
  );
}

/**
 * The summary may shrink, so that a long option wraps and leaves the switch its room.
 */
const styles = StyleSheet.create({
  summary: {
    flexShrink: 1,
    marginRight: 6,
    fontSize: fontSize.note,
    color: CommonSubTitleGrayColor,
    textAlign: 'right',
  },
  chips: { marginBottom: space.md },
});
