/*
 * Shows a year, a month and a day wheel in a bottom sheet and hands the chosen date back as text.
 * The date lives in this component's state; each turn of a wheel changes one part and then brings
 * the whole date back into range. The parent learns of it on 完成 alone, and has to close the sheet
 * itself.
 */
import { useState } from 'react';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { Wheel } from '#/components/pickers/wheel/Wheel';
import { WheelPanel } from '#/components/pickers/wheel/WheelPanel';
import { partsOf, readDate, wheelsAt, withinWheels, writeDate } from './dates';

interface DatePickerModalProps {
  visible: boolean;
  title: string;
  /** Read once, on mounting. By default today. */
  startDate?: string;
  /** Called with the date as "2008-2-9", without leading zeros. */
  selectComplete: (date: string) => void;
  closeClick: () => void;
}

/** Picks a day from 1900 until today. The wheels stay where they were left. */
export function DatePickerModal({
  visible,
  title,
  startDate,
  selectComplete,
  closeClick,
}: DatePickerModalProps) {
  // Fixed at mounting, so that the wheels' entries and the range check share one last day even
  // past midnight.
  const [today] = useState(() => partsOf(new Date()));
  const [date, setDate] = useState(() => (startDate ? readDate(startDate) : today));

  // A wheel works with positions, so first converts both ways: the year 2008 stands at 2008 - 1900
  // = 108. Turning the month from March to February on 31 March 2009 gives 28 February, as
  // withinWheels cuts the day to the shorter month.
  return (
    <BottomSheet visible={visible} label={title} motion="fade" onMaskPress={closeClick}>
      <WheelPanel
        title={title}
        done="完成"
        onDone={() => selectComplete(writeDate(date))}
        onCancel={closeClick}
      >
        {wheelsAt(date, today).map(({ part, label, first, entries }) => (
          <Wheel
            key={part}
            label={label}
            entries={entries}
            index={date[part] - first}
            onChange={(index) => setDate((now) => withinWheels({ ...now, [part]: first + index }, today))}
          />
        ))}
      </WheelPanel>
    </BottomSheet>
  );
}
