import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Checkbox } from '#/components/controls/Checkbox';
import { CloseButton } from '#/components/controls/CloseButton';
import { Dialog } from '#/components/dialogs/Dialog';
import { FilledField } from '#/components/inputs/FilledField';
import { OrderInQuestion } from '#/components/order/OrderInQuestion';
import { TipBox } from '#/components/order/TipBox';
import { VerifyWay } from '#/core/api/securityverify/configuration';
import { CommonSubTitleGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { CommonUtils } from '#/core/validation/emptiness';
import { ReceiptCodeButton } from './ReceiptCodeButton';
import { type MakeSureOrderDialogProps, useConfirmReceipt } from './useConfirmReceipt';

const TIPS = [
  '1. 确认收货后系统将自动打款给卖家。',
  '2. 请不要相信卖家先确认收货再发货的说法。',
  '3. 请务必收到货后，再确认收货！否则您可能钱货两空!',
];
const AGREEMENT =
  '该订单我已收到货，并且对收货结果没有异议，同意打款给卖家。未收到货或少货请返回订单详情页申请客服介入。';

const PASSWORD_FIELD = {
  label: '支付密码',
  placeholder: '请输入支付密码',
  maxLength: 20,
  secureTextEntry: true,
};
const CODE_FIELD = {
  label: '验证码',
  placeholder: '请输入验证码',
  digits: 'number',
  maxLength: 6,
  keyboardType: 'number-pad',
} as const;

/** Confirming pays the seller, so the buyer proves who they are and ticks an agreement first. */
export function MakeSureOrderDialog(props: MakeSureOrderDialogProps) {
  const { shown, opening, way, findCodeWay, isAccepted, confirm, close } = useConfirmReceipt(props);

  return (
    <Dialog visible={shown} label="确认收货" onClose={close}>
      <Text role="heading" style={styles.title}>
        确认收货
      </Text>
      <Form
        key={opening}
        order={props.order}
        way={way}
        findCodeWay={findCodeWay}
        busy={confirm.busy}
        isAccepted={isAccepted}
        onConfirm={confirm}
      />
      <CloseButton onPress={close} style={styles.close} />
    </Dialog>
  );
}

interface FormProps extends Pick<MakeSureOrderDialogProps, 'order'> {
  way: VerifyWay;
  findCodeWay: () => Promise<VerifyWay | undefined>;
  busy: boolean;
  isAccepted: boolean;
  onConfirm: (typed: string) => void;
}

function Form({ order, way, findCodeWay, busy, isAccepted, onConfirm }: FormProps) {
  const [typed, setTyped] = useState('');
  const [agrees, setAgrees] = useState(false);
  const byPassword = way === VerifyWay.PayPassword;
  const isReady = !isAccepted && agrees && !CommonUtils.isEmpty(typed);

  return (
    <ScrollView bounces={false} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      {order && <OrderInQuestion order={order} style={styles.order} />}
      <TipBox heading="温馨提示: " lines={TIPS} />
      <FilledField
        {...(byPassword ? PASSWORD_FIELD : CODE_FIELD)}
        value={typed}
        onChangeText={setTyped}
        trailing={!byPassword && <ReceiptCodeButton findCodeWay={findCodeWay} />}
        boxStyle={styles.field}
      />
      <Checkbox label="同意打款给卖家" checked={agrees} onChange={setAgrees} style={styles.agreement}>
        <Text style={styles.agreementText}>{AGREEMENT}</Text>
      </Checkbox>
      <Button submits label="确认收货" busy={busy} disabled={!isReady} onPress={() => onConfirm(typed)} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  title: {
    paddingVertical: space.lg,
    fontSize: fontSize.title,
    fontWeight: '600',
    color: CommonTitleGrayColor,
    textAlign: 'center',
  },
  close: { position: 'absolute', top: space.xs, right: space.xs },
  order: { marginTop: 0, marginHorizontal: 0 },
  form: { gap: space.md, paddingHorizontal: space.lg, paddingBottom: space.lg },
  field: { height: 44 },
  agreement: { alignItems: 'flex-start', gap: space.sm },
  agreementText: { flex: 1, fontSize: fontSize.caption, lineHeight: 18, color: CommonSubTitleGrayColor },
});
