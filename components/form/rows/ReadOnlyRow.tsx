import { Text, View } from 'react-native';
import type { FormRecord } from '#/core/forms/records';
import { RowLabel } from './rowParts';
import { rowStyles } from './rowStyles';

/** A value that is submitted with the form, and is not the user's to change. */
export function ReadOnlyRow({ item }: { item: FormRecord }) {
  return (
    <View style={[rowStyles.ground, rowStyles.line]}>
      <RowLabel title={item.FldName} />
      <View style={rowStyles.valueSide}>
        <Text numberOfLines={2} style={rowStyles.value}>
          {item.Value}
        </Text>
      </View>
    </View>
  );
}
