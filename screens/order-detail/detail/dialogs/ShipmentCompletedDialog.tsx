import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { Dialog } from '#/components/dialogs/Dialog';
import { DialogButtons } from '#/components/dialogs/DialogButtons';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

const WARNING = '您还没有上传发货截图！';
const PROMISE = '我已保存发货截图（录像）在本地。';

interface ShipmentCompletedDialogProps {
  visible: boolean;
  cancel?: string;
  sure: string;
  cancelClick: () => void;
  sureClick: (isTicked: boolean) => void;
}

/** Warns a seller who reports a delivery without having uploaded any screenshot. */
export function ShipmentCompletedDialog({ visible, ...buttons }: ShipmentCompletedDialogProps) {
  return (
    <Dialog visible={visible} label={WARNING} onClose={buttons.cancelClick}>
      <Question {...buttons} />
    </Dialog>
  );
}

function Question({ sureClick, ...buttons }: Omit<ShipmentCompletedDialogProps, 'visible'>) {
  const [isTicked, setTicked] = useState(false);
  return (
    <>
      <View style={styles.body}>
        <View style={[CommonStyle.viewRow, styles.warning]}>
          <CircleAlert size={21} color={ThemeColor} />
          <Text role="heading" style={CommonStyle.text15DefaultBoldStyle}>
            {WARNING}
          </Text>
        </View>
        <Checkbox label={PROMISE} size={16} checked={isTicked} onChange={setTicked}>
          <Text style={[CommonStyle.text12SubTitleStyle, styles.promise]}>{PROMISE}</Text>
        </Checkbox>
      </View>
      <DialogButtons {...buttons} sureClick={() => sureClick(isTicked)} />
    </>
  );
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: space.lg, paddingHorizontal: space.md, paddingVertical: 28 },
  warning: { gap: 6 },
  promise: { flexShrink: 1 },
});
