import { type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonSubTitleGrayColor } from '#/core/constants/colors';
import { hairlineColor, space } from '#/core/constants/theme';
import { AskServiceLine } from './AskServiceLine';
import { Dialog } from './Dialog';

type Given = string | null | undefined;

export interface FunctionFrozenModalHandle {
  /** Without `offersService` the line that leads to customer service is left out. */
  showModal(title: string, reason: Given, expTime: Given, offersService?: boolean): void;
  hideModal(): void;
}

interface Notice {
  title: string;
  reason: Given;
  expTime: Given;
  offersService: boolean;
}

/** Tells a user that buying or publishing is frozen, why, and until when. */
export function FunctionFrozenModal({ ref }: { ref: Ref<FunctionFrozenModalHandle> }) {
  const [notice, setNotice] = useState<Notice>();
  const hideModal = () => setNotice(undefined);

  useImperativeHandle(ref, () => ({
    showModal: (title, reason, expTime, offersService = false) =>
      setNotice({ title, reason, expTime, offersService }),
    hideModal,
  }));

  return (
    <Dialog visible={notice !== undefined} label={notice?.title ?? ''} onClose={hideModal}>
      <Text role="heading" style={[CommonStyle.text16Style, styles.title]}>
        {notice?.title}
      </Text>
      <ScrollView bounces={false} contentContainerStyle={styles.body}>
        <Fact label="冻结原因：" value={notice?.reason} />
        <Fact label="解冻时间：" value={notice?.expTime} />
        {notice?.offersService && <AskServiceLine onLeave={hideModal} style={styles.text} />}
      </ScrollView>
      <Touchable
        label="确定"
        feedback="none"
        onPress={hideModal}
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
