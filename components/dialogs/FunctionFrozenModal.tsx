import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { hairlineColor, space } from '#/core/constants/theme';
import { AskServiceLine } from './AskServiceLine';
import { Dialog } from './Dialog';

type Given = string | null | undefined;

export interface Freeze {
  title: string;
  reason: Given;
  expTime: Given;
  /** Adds a last line that links to customer service. */
  offersService?: boolean;
}

interface FunctionFrozenModalProps extends Freeze {
  visible: boolean;
  onClose: () => void;
}

/** Tells a user that buying or publishing is frozen, why, and until when. */
export function FunctionFrozenModal({
  title,
  reason,
  expTime,
  offersService,
  visible,
  onClose,
}: FunctionFrozenModalProps) {
  return (
    <Dialog visible={visible} label={title} onClose={onClose}>
      <Text role="heading" style={[CommonStyle.text16Style, styles.title]}>
        {title}
      </Text>
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        <Fact label="冻结原因：" value={reason} />
        <Fact label="解冻时间：" value={expTime} />
        {offersService && <AskServiceLine onLeave={onClose} style={styles.text} />}
      </ScrollView>
      <Touchable
        label="确定"
        feedback="none"
        onPress={onClose}
        style={[CommonStyle.rowCenter, styles.button]}
      >
        <Text style={[CommonStyle.text16ThemeStyle, styles.buttonText]}>确定</Text>
      </Touchable>
    </Dialog>
  );
}

function Fact({ label, value }: { label: string; value: Given }) {
  return (
    <View style={CommonStyle.viewRowStart}>
      <Text style={styles.text}>{label}</Text>
      <Text style={[styles.text, styles.value]}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: space.xl, marginHorizontal: space.md, fontWeight: '500', textAlign: 'center' },
  body: { padding: space.xl },
  text: { fontSize: 14, lineHeight: 30, color: CommonSubTitleGrayColor },
  value: { flex: 1, marginLeft: 6 },
  button: {
    height: 48,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: hairlineColor(CommonSubTitleGrayColor),
  },
  buttonText: { fontWeight: '500' },
});
