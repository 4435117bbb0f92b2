import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { OrderCardKind, type OrderChatCardContent } from '#/core/api/imservice/chatMessage';
import { CancelCardStage, cancellationApi } from '#/core/api/order/cancellation';
import { CurrentRole, OrderStatus } from '#/core/api/order/codes';
import type { OrderRecord } from '#/core/api/order/orders';
import {
  CommonLightGrayColor,
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { hasStateChanged } from '#/core/orders/hasStateChanged';
import { useOrderChanges } from '#/core/orders/useOrderChanges';
import { call } from '#/core/request/call';
import { readRecord, textOf } from '#/core/text/json';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { BubbleFrame, type BubbleProps } from '#/screens/message/chat/bubbles/BubbleFrame';
import { RichBody, type RichInputs } from '#/screens/message/chat/bubbles/RichBody';
import { CANCEL_REQUEST_HEADING } from '#/screens/message/chat/preview';

const WITH_REQUEST = [OrderStatus.CancelRequested, OrderStatus.ServiceIntervening];

const FORMER_REQUEST_HEADING = '买家申请取消订单';

interface OrderChatCardProps extends BubbleProps, Pick<RichInputs, 'aClick'> {
  order: OrderRecord;
  roleType: CurrentRole;
  /** Called when the seller wants to agree to the request on the card with this id. */
  agreeCancel: (id: string) => void;
}

/** A message that the order service has made: a notice, or the buyer's request to cancel. */
export function OrderChatCard(props: OrderChatCardProps) {
  const { row, isSender, order, aClick } = props;
  const card = readRecord<OrderChatCardContent>(row.content.MsgContent);
  if (!card) return null;

  return (
    <BubbleFrame row={row} isSender={isSender} showsReadState={false}>
      {card.SubType === OrderCardKind.CancelRequest && <CancelRequest {...props} id={textOf(card.Id)} />}
      {card.SubType === OrderCardKind.Notice && (
        <RichBody
          row={row}
          isSender={isSender}
          orderState={order.Status}
          aClick={aClick}
          body={textOf(card.Text)}
        />
      )}
    </BubbleFrame>
  );
}

/**
 * A request to cancel the order. The seller can answer only while the order waits: customer service can let the order
 * go on.
 */
function CancelRequest({
  id,
  row,
  isSender,
  order,
  roleType,
  aClick,
  agreeCancel,
}: OrderChatCardProps & { id: string }) {
  const { Id: orderId, Status: orderState } = order;
  const request = { OrderId: orderId, MsgId: id };
  const { data: info, setData, reload } = useLoad((options) => call(cancellationApi.card, request, options));
  const [isAgreed, setAgreed] = useState(false);
  useAppEvent('orderChatAgreeCancel', (agreed) => agreed.id === id && setAgreed(true));
  const isClosed = isAgreed || orderState === OrderStatus.Cancelled;
  const isIntervening = Boolean(info?.IsIntervention) && WITH_REQUEST.includes(orderState);
  const isOpen = !isClosed && !isIntervening && orderState === OrderStatus.CancelRequested;
  useOrderChanges(() => isOpen && reload(), { orderId });

  const applyService = useSubmitLock(async () => {
    if ((await hasStateChanged(order)) !== false) return;
    const answer = await call(cancellationApi.sellerCallsService, request);
    if (!answer.ok) return;
    setData((now) => ({ ...now, IsIntervention: true }));
    ToastUtil.showText('申请客服介入成功');
  });

  const text = textOf(info?.MsgContent);
  if (info?.ThirdType === CancelCardStage.Intervention && info.IsIntervention) {
    return <RichBody row={row} isSender={isSender} orderState={orderState} aClick={aClick} body={text} />;
  }
  if (info?.ThirdType !== CancelCardStage.AwaitingSeller) return null;

  return (
    <View style={styles.card}>
      <Text style={styles.heading}>
        {isOpen || isIntervening || isClosed ? CANCEL_REQUEST_HEADING : FORMER_REQUEST_HEADING}
      </Text>
      <Text style={styles.text}>{text}</Text>
      {isIntervening && <Text style={[styles.note, styles.intervention]}>客服介入中…</Text>}
      {isClosed && <Text style={styles.note}>订单已关闭，如需帮助请联系咨询客服</Text>}
      {isOpen && roleType !== CurrentRole.Buyer && (
        <View style={styles.buttons}>
          <Button
            label="客服介入"
            size="medium"
            variant="neutral"
            busy={applyService.busy}
            onPress={applyService}
            style={styles.button}
          />
          <Button label="同意取消" size="medium" onPress={() => agreeCancel(id)} style={styles.button} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.sm, width: 280, padding: 14, borderRadius: 14, backgroundColor: CommonWhite },
  heading: { fontSize: fontSize.label, fontWeight: '600', color: CommonTitleGrayColor },
  text: { fontSize: fontSize.note, lineHeight: 19, color: CommonSubTitleGrayColor },
  note: { fontSize: fontSize.caption, color: CommonLightGrayColor },
  intervention: { color: ThemeColor },
  buttons: { flexDirection: 'row', gap: 10, marginTop: space.xs },
  button: { flex: 1 },
});
