import { Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import type { FormRecord } from '#/core/forms/records';
import { useSpokenValue } from '#/core/platform/useSpokenValue';
import { isFilled } from '#/core/validation/emptiness';
import { Arrow, RowLabel } from './rowParts';
import { rowStyles } from './rowStyles';

interface SelectListViewProps {
  item: FormRecord;
  /** Draws a hairline under the row. */
  visible?: boolean;
  onSelectDialog?: () => void;
}

/** The row of a route or an interworking server, whose value is picked in a sheet. */
export function SelectListView({ item, visible, onSelectDialog }: SelectListViewProps) {
  const hasValue = isFilled(item.Value);
  const spoken = useSpokenValue(item.Value);
  return (
    <View style={[rowStyles.ground, rowStyles.line, visible && rowStyles.ruled]}>
      <RowLabel title={item.FldName} isRequired={item.IsRequired} />
      <Touchable
        label={item.FldName}
        {...spoken.control}
        onPress={onSelectDialog}
        style={rowStyles.valueSide}
      >
        <Text
          {...spoken.text}
          numberOfLines={1}
          style={[rowStyles.value, !hasValue && rowStyles.placeholder]}
        >
          {hasValue ? item.Value : item.MFldDesc || item.defaultIndexTxt}
        </Text>
        <Arrow to="right" />
      </Touchable>
    </View>
  );
}
