import type { FormRecord } from '#/core/forms/records';
import { isFilled } from '#/core/validation/emptiness';
import { ChosenValue, FormLine } from './FormLine';
import { rowStyles } from './rowStyles';

interface SelectListViewProps {
  item: FormRecord;
  /** Draws a hairline under the row. */
  visible?: boolean;
  onSelectDialog?: () => void;
}

/** The row of a route or an interworking server, whose value is picked in a sheet. */
export const SelectListView = ({ item, visible, onSelectDialog }: SelectListViewProps) => (
  <FormLine
    title={item.FldName}
    isRequired={item.IsRequired}
    style={[rowStyles.ground, visible && rowStyles.ruled]}
  >
    <ChosenValue
      label={item.FldName}
      value={isFilled(item.Value) ? item.Value : undefined}
      placeholder={item.MFldDesc || item.defaultIndexTxt}
      arrow="right"
      onPress={onSelectDialog}
    />
  </FormLine>
);
