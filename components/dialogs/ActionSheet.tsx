import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import {
  CommonBackGroundColor,
  CommonEEEEEE,
  CommonFF3636,
  CommonTitleGrayColor,
} from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { BottomSheet } from './BottomSheet';

interface ActionSheetProps {
  visible: boolean;
  label: string;
  actions: { text: string; onPress: () => void }[];
  /** Draws "取消" in red. */
  destructiveCancel?: boolean;
  /** Called on "取消", and before the chosen action. */
  onClose: () => void;
}

/** A short list of actions above "取消". */
export function ActionSheet({ visible, label, actions, destructiveCancel, onClose }: ActionSheetProps) {
  return (
    <BottomSheet visible={visible} label={label} onClose={onClose}>
      {actions.map(({ text, onPress }) => (
        <Touchable
          key={text}
          label={text}
          feedback="highlight"
          onPress={() => {
            onClose();
            onPress();
          }}
          style={styles.row}
        >
          <Text style={styles.text}>{text}</Text>
        </Touchable>
      ))}
      <View style={styles.gap} />
      <Touchable label="取消" feedback="highlight" onPress={onClose} style={styles.row}>
        <Text style={[styles.text, destructiveCancel && styles.destructive]}>取消</Text>
      </Touchable>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 54,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: CommonEEEEEE,
  },
  gap: { height: space.sm, backgroundColor: CommonBackGroundColor },
  text: { fontSize: fontSize.title, color: CommonTitleGrayColor },
  destructive: { color: CommonFF3636 },
});
