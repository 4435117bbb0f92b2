import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Dialog } from '#/components/dialogs/Dialog';
import { DialogButtons } from '#/components/dialogs/DialogButtons';
import { FilledField } from '#/components/inputs/FilledField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { cleanYuan } from '#/core/money/input';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isPayable } from './deposit';

const TITLE = '补交保证金';

interface DiaLogWithInputProps {
  visible: boolean;
  left: string;
  right: string;
  cancelClick: () => void;
  sureClick: (amount: string) => void;
}

/**
 * Asks how much the merchant adds to the deposit. The back key does nothing. The typed amount stays for the next time.
 */
export function DiaLogWithInput({ visible, left, right, cancelClick, sureClick }: DiaLogWithInputProps) {
  const [amount, setAmount] = useState('');

  return (
    <Dialog visible={visible} label={TITLE} onMaskPress={cancelClick}>
      <Text role="heading" style={[CommonStyle.text16Style, styles.title]}>
        {TITLE}
      </Text>
      <FilledField
        label="补交金额"
        placeholder="请输入补交金额"
        keyboardType="decimal-pad"
        maxLength={9}
        value={amount}
        onChangeText={(text) => setAmount(cleanYuan(text))}
        clears="never"
        trailing={<Text style={CommonStyle.text14DefaultStyle}>元</Text>}
        boxStyle={styles.box}
      />
      <Text style={[CommonStyle.text12LightStyle, styles.note]}>
        诚信保证金余额低于50%时，将会自动暂停商家服务。
      </Text>
      <DialogButtons
        cancel={left}
        sure={right}
        cancelClick={cancelClick}
        sureClick={() => (isPayable(amount) ? sureClick(amount) : ToastUtil.showText('输入格式不正确'))}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: space.xl, fontWeight: '500', textAlign: 'center' },
  box: { height: 44, marginTop: space.lg, marginHorizontal: space.lg },
  note: { marginVertical: space.md, marginHorizontal: space.lg, lineHeight: 18 },
});
