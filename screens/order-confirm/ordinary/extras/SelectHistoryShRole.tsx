/*
 * Renders a bottom sheet of role names as radio rows, exactly one position ticked. Tapping a row
 * moves the tick and hands its index to the caller in the same press, while closing the sheet
 * hands over the index ticked so far. The sheet does not hide itself: `visible` belongs to the
 * caller, which has to clear it in that callback.
 */
import Check from 'lucide-react-native/icons/check';
import Clock from 'lucide-react-native/icons/clock';
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

interface SelectHistoryShRoleProps {
  visible: boolean;
  name: string;
  /** The first entry stands for no role. */
  dataList: readonly string[];
  /** Called with the tapped index, or with the ticked one when the sheet is closed. */
  selectHistoryShRole: (index: number) => void;
}

/** The roles that have received goods before. */
export function SelectHistoryShRole({
  visible,
  name,
  dataList,
  selectHistoryShRole,
}: SelectHistoryShRoleProps) {
  // Holds a position, not a name, so the tick stays on the same row number if `dataList` changes.
  // It starts at 0, so closing an untouched sheet reports 0.
  const [ticked, setTicked] = useState(0);
  return (
    <BottomSheet visible={visible} title={name} height={420} onClose={() => selectHistoryShRole(ticked)}>
      <ScrollView>
        {dataList.map((role, index) => (
          <Touchable
            key={index}
            role="radio"
            label={role}
            aria-checked={index === ticked}
            feedback="highlight"
            onPress={() => {
              // The new state shows only in the next render, so the callback gets `index` itself;
              // `ticked` would still be the previous row here.
              setTicked(index);
              selectHistoryShRole(index);
            }}
            style={[rowStyles.line, rowStyles.ruled, styles.line]}
          >
            {index > 0 && <Clock size={16} color={CommonLightGrayColor} />}
            <Text numberOfLines={1} style={[rowStyles.text, styles.role]}>
              {role}
            </Text>
            {index === ticked && <Check size={18} color={ThemeColor} />}
          </Touchable>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  line: { gap: space.sm, paddingHorizontal: space.lg },
  role: { flex: 1 },
});
