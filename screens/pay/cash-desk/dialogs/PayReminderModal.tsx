import CircleAlert from 'lucide-react-native/icons/circle-alert';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Dialog } from '#/components/dialogs/Dialog';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonFF3636, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';

/** 'reminder': not paid, as far as is known. 'cancelled': cancelled meanwhile. 'unknown': it may have been paid. */
export type ReminderKind = 'reminder' | 'cancelled' | 'unknown';

interface PayReminderModalProps {
  /** The dialog shows while this is set. */
  kind: ReminderKind | undefined;
  /** Diamonds are being bought, so there is no order to point to. */
  isCharge: boolean | undefined;
  onCloseModal(): void;
  payNow(): void;
  checkOverPay(): void;
  gotoOrderDetail(): void;
}

/** Shown when the user comes back from an outside provider without a confirmed payment. */
export function PayReminderModal({ kind, isCharge, onCloseModal, ...on }: PayReminderModalProps) {
  const looks = {
    reminder: {
      title: '请尽快完成支付',
      hint: '可在“个人中心 - 我是买家”中查看',
      color: ThemeColor,
      left: { label: '已完成支付', onPress: on.checkOverPay },
      right: { label: '立即支付', onPress: on.payNow },
    },
    cancelled: {
      title: '支付失败',
      hint: '请确认订单状态，若已支付一般半小时会收到退款',
      color: CommonFF3636,
      left: { label: '关闭', onPress: onCloseModal },
      right: { label: '订单详情', onPress: on.gotoOrderDetail },
    },
    unknown: {
      title: '暂时无法确认支付结果',
      hint: '如果您已付款，请勿重复支付',
      color: ThemeColor,
      left: { label: '仍要支付', onPress: on.payNow },
      right: { label: '重新查询', onPress: on.checkOverPay },
    },
  };
  const { title, hint, color, left, right } = looks[kind ?? 'reminder'];

  return (
    <Dialog visible={kind !== undefined} label={title} onClose={onCloseModal} style={styles.card}>
      <View style={[CommonStyle.viewRow, styles.head]}>
        <CircleAlert size={20} color={color} />
        <Text role="heading" style={CommonStyle.text18BStyle}>
          {title}
        </Text>
      </View>
      {(!isCharge || kind === 'unknown') && (
        <Text style={[CommonStyle.text13SubTitleStyle, styles.hint]}>{hint}</Text>
      )}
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
  // Without this limit, some phones break the longest hint inside "退款".
  hint: { alignSelf: 'center', maxWidth: 230, marginTop: space.md, lineHeight: 19, textAlign: 'center' },
  buttons: { gap: space.md, marginTop: space.xl, marginBottom: space.xs },
  button: { flex: 1, height: 40, paddingHorizontal: 0 },
});
