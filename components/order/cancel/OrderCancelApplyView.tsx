import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CheckMark } from '#/components/controls/CheckMark';
import { CloseButton } from '#/components/controls/CloseButton';
import { Touchable } from '#/components/controls/Touchable';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CountedField } from '#/components/inputs/CountedField';
import { TypingScroll } from '#/components/layout/TypingScroll';
import { TipBox } from '#/components/order/TipBox';
import {
  type CancelReason,
  type CancelReasonGroup,
  cancellationApi,
  ReasonKind,
} from '#/core/api/order/cancellation';
import { Common333333, CommonF7F8FC, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { hasStateChanged, type ShownOrder } from '#/core/orders/hasStateChanged';
import { call } from '#/core/request/call';
import { useReasonChoice } from './useReasonChoice';

const TEXT_LIMIT = 100;
const INTERVENTION_TIPS = [
  '1.如果您没有收到货或少货，请及时申请客服介入。',
  '2.申请客服介入后将暂停自动确认收货倒计时。',
  '3.请不要恶意申请客服介入，经核实将给予一定惩罚。',
];

interface OrderCancelApplyViewProps {
  /** The sheet never hides itself: do so in each of the callbacks. */
  visible: boolean;
  title?: string;
  order: ShownOrder;
  reasonType?: ReasonKind;
  reasonList: CancelReasonGroup[];
  /** Shown while `reasonList` is empty. */
  reasonDetails?: CancelReason[];
  /** The user has closed the sheet, or the order's state has changed meanwhile. */
  cancel?: () => void;
  /** The service has accepted the cancellation. */
  applyCancel?: () => void;
  /** The service has accepted the call for customer service. */
  applyService?: () => void;
}

/** Asks who is responsible and why, then cancels the order or calls customer service in. */
export function OrderCancelApplyView({
  visible,
  title = '申请取消订单',
  order,
  reasonType = ReasonKind.Cancellation,
  reasonList,
  reasonDetails = [],
  cancel,
  applyCancel,
  applyService,
}: OrderCancelApplyViewProps) {
  const choice = useReasonChoice(reasonList, reasonDetails);
  const isCancellation = reasonType === ReasonKind.Cancellation;

  const commit = useSubmitLock(async () => {
    if (!choice.reason) return;
    const hasChanged = await hasStateChanged(order);
    // `undefined`: the order's state couldn't be loaded. So send nothing, and keep the sheet open.
    if (hasChanged !== false) return hasChanged && dismiss();
    const endpoint = isCancellation ? cancellationApi.cancel : cancellationApi.buyerCallsService;
    const answer = await call(endpoint, {
      OrderId: order.Id,
      SelectItem: choice.reason.SelectedId,
      Content: choice.text,
    });
    if (!answer.ok) return;
    choice.setText('');
    (isCancellation ? applyCancel : applyService)?.();
  });

  function dismiss() {
    choice.setText('');
    cancel?.();
  }

  // Needed because the back key does nothing here, and screen readers can't reach the mask.
  const close = <CloseButton onPress={dismiss} />;

  return (
    <BottomSheet visible={visible} title={title} motion="fade" onMaskPress={dismiss} headerRight={close}>
      <TypingScroll keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {reasonList.length > 1 && (
          <Choices
            label="选择责任方： "
            names={reasonList.map(({ GroupName }) => GroupName)}
            chosen={choice.group}
            onChoose={choice.chooseGroup}
          />
        )}
        <Choices
          label={isCancellation ? '选择取消原因：' : '申请介入原因：'}
          names={choice.reasons.map(({ SelectedName }) => SelectedName)}
          chosen={choice.index}
          onChoose={choice.chooseReason}
        />
        {choice.hasTextBox && (
          <View style={styles.textBox}>
            <CountedField
              label="其他原因"
              placeholder="请输入其他原因，不超过100字（可不填）"
              maxLength={TEXT_LIMIT}
              value={choice.text}
              onChangeText={choice.setText}
              style={styles.text}
            />
          </View>
        )}
        {!isCancellation && <TipBox heading="温馨提示：" lines={INTERVENTION_TIPS} />}
      </TypingScroll>
      <Button
        label="提交申请"
        busy={commit.busy}
        disabled={!choice.reason}
        onPress={commit}
        style={styles.submit}
      />
    </BottomSheet>
  );
}

interface ChoicesProps {
  label: string;
  names: string[];
  chosen: number;
  onChoose: (index: number) => void;
}

function Choices({ label, names, chosen, onChoose }: ChoicesProps) {
  return (
    <View role="radiogroup" aria-label={label}>
      <Text style={styles.label}>{label}</Text>
      {names.map((name, index) => (
        <Touchable
          key={index}
          label={name}
          role="radio"
          aria-checked={index === chosen}
          onPress={() => onChoose(index)}
          style={styles.row}
        >
          <Text style={styles.name}>{name}</Text>
          <CheckMark checked={index === chosen} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.md, paddingHorizontal: space.lg, paddingTop: space.xs },
  label: {
    paddingVertical: space.xs,
    fontSize: fontSize.body,
    fontWeight: '600',
    color: CommonTitleGrayColor,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, minHeight: 42 },
  name: { flex: 1, fontSize: fontSize.body, color: Common333333 },
  textBox: { padding: space.md, borderRadius: radius.md, backgroundColor: CommonF7F8FC },
  text: { height: 64 },
  submit: { margin: space.lg },
});
