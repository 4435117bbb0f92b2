import { Text, View } from 'react-native';
import type { FormRecord } from '#/core/forms/records';
import { FormLine } from './FormLine';
import { rowStyles } from './rowStyles';

/** A value that is submitted with the form, but that the user cannot change. */
export const ReadOnlyRow = ({ item }: { item: FormRecord }) => (
  <FormLine title={item.FldName} style={rowStyles.ground}>
    <View style={rowStyles.valueSide}>
      <Text numberOfLines={2} style={rowStyles.value}>
        {item.Value}
      </Text>
    </View>
  </FormLine>
);
