/*
 * Lets the user pick a start and an end hour on two wheels inside a bottom sheet. The outer
 * component handles showing and closing, while the inner one holds both choices as indexes into
 * the hour lists. The indexes become clock texts again only when the confirm button is pressed, so
 * turning a wheel tells the parent nothing.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { useShowing } from '#/components/form/sheets/useShowing';
import { CommonMaskColor2 } from '#/core/constants/colors';
import { clockText } from '#/core/dates/format';
import { Wheel } from './Wheel';
import { WheelPanel } from './WheelPanel';

const START_HOURS = Array.from({ length: 24 }, (_, hour) => clockText(hour));
/**
 * Shifted by one against the start hours: index 0 is hour 1 and index 23 is hour 24.
 */
const END_HOURS = Array.from({ length: 24 }, (_, hour) => clockText(hour + 1));

/** Compares the hours as numbers, since parents also write "8:00". Returns the first entry if nothing matches. */
const positionOf = (hours: string[], time = '') =>
  Math.max(hours.indexOf(clockText(Number.parseInt(time, 10))), 0);

interface DateTimeWheelPickerProps {
  visible: boolean;
  startTime?: string;
  endTime?: string;
  /** The end may lie at or before the start. The parent hides the wheel in both callbacks. */
  selectSure?: (start: string, end: string) => void;
  selectCancel?: () => void;
}

/** Picks a period of whole hours. */
export function DateTimeWheelPicker(props: DateTimeWheelPickerProps) {
  // The inner component reads the given times only when it mounts. A changed key mounts it anew,
  // and without that it would keep the choice from the last showing.
  const { key } = useShowing(props.visible);
  return (
    <BottomSheet
      visible={props.visible}
      label="选择时间段"
      maskColor={CommonMaskColor2}
      onClose={props.selectCancel}
      style={styles.sheet}
    >
      <Wheels key={key} {...props} />
    </BottomSheet>
  );
}

function Wheels({ startTime, endTime, selectSure, selectCancel }: DateTimeWheelPickerProps) {
  const [start, setStart] = useState(positionOf(START_HOURS, startTime));
  // "18:00" is found at index 17, and `onDone` adds the 1 back.
  const [end, setEnd] = useState(positionOf(END_HOURS, endTime));

  return (
    <WheelPanel
      done="确定"
      onDone={() => selectSure?.(clockText(start), clockText(end + 1))}
      onCancel={selectCancel}
    >
      <Wheel label="开始时间" entries={START_HOURS} index={start} onChange={setStart} />
      <Text style={rowStyles.text}>至</Text>
      <Wheel label="结束时间" entries={END_HOURS} index={end} onChange={setEnd} />
    </WheelPanel>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
});
