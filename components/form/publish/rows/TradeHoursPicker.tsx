/*
 * Opens a wheel picker on the hours in the draft, and on confirmation stores the turned hours
 * before it closes. Cancelling closes it and leaves the draft as it was.
 */
import { usePublishDraft } from '#/components/form/publish/draftStore';
import type { TradeForm } from '#/components/form/publish/tradeForm';
import { DateTimeWheelPicker } from '#/components/pickers/wheel/DateTimeWheelPicker';
import { turnedTo } from '#/core/publish/tradeHours';

interface TradeHoursPickerProps {
  form: TradeForm;
  visible: boolean;
  onClose: () => void;
}

/** Sets the first and the last hour of the sale separately. */
export function TradeHoursPicker({ form, visible, onClose }: TradeHoursPickerProps) {
  const hours = usePublishDraft(form, ({ draft }) => draft.tradeHours);
  return (
    <DateTimeWheelPicker
      visible={visible}
      startTime={`${hours.start}:00`}
      endTime={`${hours.end}:00`}
      selectSure={(start, end) => {
        // Passes the present hours along with both picked times, as turnedTo works out the
        // complete new value from all three.
        form.draft.enter({ tradeHours: turnedTo(hours, start, end) });
        onClose();
      }}
      selectCancel={onClose}
    />
  );
}
