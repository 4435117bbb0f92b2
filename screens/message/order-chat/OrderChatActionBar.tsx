import { Fragment, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { MakeSureOrderDialog } from '#/components/order/receipt/MakeSureOrderDialog';
import { smallRendition } from '#/components/picture/address';
import { fontSize, space } from '#/core/constants/theme';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { OrderChatParams } from '#/core/navigation/params/message';
import { surchargeNote } from '#/core/orders/surcharge';
import { ChatGoodsStrip } from '#/screens/message/chat/ChatGoodsStrip';
import { awaitsButton, type BarButton, barButtons } from './barButtons';
import { goodsOf, useBarActions } from './useBarActions';
import type { ChatOrder } from './useChatOrder';

/** These buttons move the trade on, so they stand out. */
const LEADING: BarButton[] = ['立即支付', '确认收货', '发货完成', '看图确认', '确认购买', '提取账号'];

function variantOf(button: BarButton) {
  if (button === '订单详情') return 'neutral';
  return LEADING.includes(button) ? 'primary' : 'outline';
}

/** The order above its chat, with what the viewer can do about it. */
export function OrderChatActionBar({ params, chatOrder }: { params: OrderChatParams; chatOrder: ChatOrder }) {
  const { order, hasScreenshots } = chatOrder;
  const { dealType, roleType } = params;
  const [asksReceipt, setAsksReceipt] = useState(false);
  const press = useBarActions(params, order, () => setAsksReceipt(true));
  const buttons = barButtons({ dealType, roleType, order, hasScreenshots });

  return (
    <>
      <ChatGoodsStrip
        picture={smallRendition(params.gameIcon)}
        dealType={dealType}
        title={goodsOf(order).goodTitle}
        price={order && (order.Price || order.TotalPrice)}
        note={order && surchargeNote(order)}
      >
        {buttons.map((button) => (
          <Fragment key={button}>
            <ActionButton button={button} press={press} />
            {button === '取消购买' && awaitsButton(buttons) && <View style={styles.keptPlace} />}
          </Fragment>
        ))}
      </ChatGoodsStrip>
      <MakeSureOrderDialog
        visible={asksReceipt}
        orderId={params.orderId}
        order={order}
        cancelClick={() => setAsksReceipt(false)}
        sureClick={() => setAsksReceipt(false)}
      />
    </>
  );
}

interface ActionButtonProps {
  button: BarButton;
  press: (button: BarButton) => Promise<void>;
}

function ActionButton({ button, press }: ActionButtonProps) {
  const act = useSubmitLock(() => press(button));
  return (
    <Button
      label={button}
      size="small"
      variant={variantOf(button)}
      busy={act.busy}
      onPress={act}
      style={styles.button}
    />
  );
}

const styles = StyleSheet.create({
  button: { paddingHorizontal: space.sm },
  // As wide as a button of four characters.
  keptPlace: { width: 4 * fontSize.caption + 2 * space.sm },
});
