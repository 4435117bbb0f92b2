import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Dialog } from '#/components/dialogs/Dialog';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonFF3636, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

interface PayReminderModalProps {
  visible: boolean;
  /** The order was cancelled meanwhile. */
  failed: boolean;
  /** Diamonds are being bought, so there is no order to point to. */
  isCharge: boolean | undefined;
  onCloseModal(): void;
  checkOverPay(): void;
  gotoOrderDetail(): void;
}

/** Meets the user who comes back from an outside payer without a confirmed payment. */
export function PayReminderModal({ visible, failed, isCharge, onCloseModal, ...on }: PayReminderModalProps) {
  const { title, hint, color, left, right } = failed
    ? {
        title: '支付失败',
        hint: '请确认订单状态，若已支付一般半小时会收到退款',
        color: CommonFF3636,
        left: { label: '关闭', onPress: onCloseModal },
        right: { label: '订单详情', onPress: on.gotoOrderDetail },
      }
    : {
        title: '请尽快完成支付',
        hint: '可在“个人中心 - 我是买家”中查看',
        color: ThemeColor,
        left: { label: '已完成支付', onPress: on.checkOverPay },
        right: { label: '立即支付', onPress: onCloseModal },
      };

  return (
    <Dialog visible={visible} label={title} onClose={onCloseModal} style={styles.card}>
      <View style={[CommonStyle.viewRow, styles.head]}>
        <CircleAlert size={20} color={color} />
        <Text role="heading" style={CommonStyle.text18BStyle}>
          {title}
        </Text>
      </View>
      {!isCharge && <Text style={[CommonStyle.text13SubTitleStyle, styles.hint]}>{hint}</Text>}
      <View style={[CommonStyle.viewRow, styles.buttons]}>
        <Button {...left} variant="outline" size="medium" style={styles.button} />
        <Button {...right} size="medium" style={styles.button} />
      </View>
      <Button
        label="暂不支付"
        variant="text"
        size="medium"
        onPress={onCloseModal}
        textStyle={CommonStyle.text12LightStyle}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: space.lg, paddingTop: 28, paddingBottom: space.sm },
  head: { justifyContent: 'center', gap: 6 },
  hint: { marginTop: space.md, lineHeight: 19, textAlign: 'center' },
  buttons: { gap: space.md, marginTop: space.xl, marginBottom: space.xs },
  button: { flex: 1, height: 40, paddingHorizontal: 0 },
});
