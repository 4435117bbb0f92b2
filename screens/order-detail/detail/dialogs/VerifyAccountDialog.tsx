import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleX from 'lucide-react-native/icons/circle-x';
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Dialog } from '#/components/dialogs/Dialog';
import { DialogButtons } from '#/components/dialogs/DialogButtons';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonBlueColor, CommonF7F8FC, CommonFF3636, CommonShouChongColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

const CHIP = 25;
const CHIP_PITCH = 27;
const LINE = 40;
/** The width of the dialog's margins, the labels and the space beside the chips. */
const AROUND_CHIPS = 190;

interface VerifyAccountDialogProps {
  visible: boolean;
  /** The role name that the goods must go to. */
  value?: string;
  cancelClick: () => void;
}

/** Impostors take names that differ by a space or a capital, so the seller compares them here before delivering. */
export function VerifyAccountDialog({ visible, value = '', cancelClick }: VerifyAccountDialogProps) {
  return (
    <Dialog visible={visible} label="验证角色名" onClose={cancelClick}>
      <Comparison name={value} />
      <DialogButtons sure="我知道了" sureClick={cancelClick} />
    </Dialog>
  );
}

function Comparison({ name }: { name: string }) {
  const perLine = Math.max(1, Math.floor((useWindowDimensions().width - AROUND_CHIPS) / CHIP_PITCH));
  const [typed, setTyped] = useState('');
  const characters = [...name];
  const blanks = characters.filter((character) => character === ' ').length;

  return (
    <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.body}>
      <Row label="角色名称：">
        <View style={[styles.chips, { width: perLine * CHIP_PITCH }]}>
          {characters.map((character, index) => (
            <View key={`${character} ${index}`} style={styles.chip}>
              <Text style={styles.character}>{character}</Text>
            </View>
          ))}
        </View>
      </Row>
      <Row label="验证名称：">
        <TextField
          label="验证名称"
          placeholder={`包含${blanks}个空格`}
          value={typed}
          onChangeText={setTyped}
          style={styles.input}
        />
      </Row>
      <Row label="验证结果：">{typed !== '' && <Result isSame={typed === name} />}</Row>
    </ScrollView>
  );
}

function Row({ label, children }: { label: string; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <Text style={[CommonStyle.text13SubTitleStyle, styles.label]}>{label}</Text>
      {children}
    </View>
  );
}

function Result({ isSame }: { isSame: boolean }) {
  const Icon = isSame ? CircleCheck : CircleX;
  const color = isSame ? CommonShouChongColor : CommonFF3636;
  return (
    <View aria-live="polite" style={[CommonStyle.viewRow, styles.result]}>
      <Icon size={16} color={color} />
      <Text style={[CommonStyle.text14BoldDefaultStyle, { color }]}>{isSame ? '验证通过' : '验证失败'}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: space.xl, paddingRight: space.lg, paddingBottom: space.md },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  label: { width: 90, lineHeight: LINE, textAlign: 'right' },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  chip: {
    width: CHIP,
    height: CHIP,
    marginRight: CHIP_PITCH - CHIP,
    marginVertical: (LINE - CHIP) / 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.sm,
    backgroundColor: '#E8F2FE',
  },
  character: { fontSize: fontSize.body, color: CommonBlueColor },
  input: {
    flex: 1,
    height: 34,
    marginTop: (LINE - 34) / 2,
    paddingHorizontal: space.sm,
    borderRadius: radius.sm,
    backgroundColor: CommonF7F8FC,
  },
  result: { height: LINE, gap: space.xs },
});
