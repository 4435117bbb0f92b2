import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Switch } from '#/components/controls/Switch';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { BindingWay } from '#/core/api/thirdbind/bindings';
import {
  NoticeChannel,
  type NotifyCategoryItem,
  type SubscriptionChange,
} from '#/core/api/thirdbind/subscriptions';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';
import { listBindings } from '#/screens/security/bindings/listBindings';
import { CHANNELS, priceOf } from './channels';

const NOTES = [
  '1. 包月收费订阅方式，订阅后立即生效，收费从发送第一条信息计时，30天后到期，到期后自动延期。',
  '2. 按条收费的订阅方式无有效期，订阅后立即生效。',
  '3. 订阅期间可以取消或恢复订阅。',
  '4. 收费的订阅方式自动从账户钻石余额扣除费用，请保证您的账户钻石余额充足，钻石余额不足将无法收订阅消息。',
];

interface ChannelRowsProps {
  notice: NotifyCategoryItem;
  onChange(change: SubscriptionChange): void;
}

interface MsgSubscribeSetModalProps extends Omit<ChannelRowsProps, 'notice'> {
  visible: boolean;
  notice: NotifyCategoryItem | undefined;
  title: string;
  onClose(): void;
}

/** The ways in which one kind of notice can reach the user. */
export function MsgSubscribeSetModal({
  visible,
  notice,
  title,
  onClose,
  onChange,
}: MsgSubscribeSetModalProps) {
  return (
    <BottomSheet visible={visible} title={title} height={390} motion="fade" onClose={onClose}>
      <ScrollView contentContainerStyle={styles.content}>
        {notice && <ChannelRows notice={notice} onChange={onChange} />}
        <View style={styles.notes}>
          {NOTES.map((note) => (
            <Text key={note} style={[CommonStyle.text12LightStyle, styles.note]}>
              {note}
            </Text>
          ))}
        </View>
      </ScrollView>
    </BottomSheet>
  );
}

function ChannelRows({ notice, onChange }: ChannelRowsProps) {
  const isMounted = useIsMounted();

  const toggle = useSubmitLock(async (_, SendWay: NoticeChannel, IsSubscribe: boolean) => {
    if (SendWay === NoticeChannel.Sms) {
      const phones = await listBindings([BindingWay.Phone]);
      if (!phones.ok || !isMounted()) return;
      if (!phones.data?.length) return ToastUtil.showText('您还没有绑定手机');
    }
    const NotifyCategory = notice.NotifyCategoryValue;
    onChange({ NotifyCategory, IsWap: false, ReturnUrl: 'MessageSubscribe', IsSubscribe, SendWay });
  });

  return CHANNELS.map(({ way, label, stateIn }) => {
    const state = stateIn(notice);
    if (state?.Readonly) return null;
    // Whatever the service says of the others, only text messages cost anything.
    const terms = way === NoticeChannel.Sms ? state : undefined;
    return (
      <View key={way} style={[CommonStyle.viewRow, styles.row]}>
        <Text style={CommonStyle.text14DefaultStyle}>{label}</Text>
        {isFilled(terms?.ExpirationTime) && <Text style={styles.expiry}>{terms.ExpirationTime}到期</Text>}
        <Text style={[CommonStyle.text12LightStyle, styles.price]}>{priceOf(terms)}</Text>
        <Switch
          label={label}
          value={state?.IsSubscribe === true}
          onValueChange={(isOn) => toggle(way, isOn)}
        />
      </View>
    );
  });
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.lg, paddingBottom: space.lg },
  row: { minHeight: 52, gap: space.sm },
  expiry: {
    paddingHorizontal: 6,
    paddingVertical: space.xxs,
    borderRadius: radius.xs,
    backgroundColor: themeTint,
    fontSize: fontSize.tiny,
    color: ThemeColor,
    overflow: 'hidden',
  },
  price: { flex: 1, textAlign: 'right' },
  notes: { gap: space.xs, marginTop: space.sm },
  note: { lineHeight: 18 },
});
