import { useState } from 'react';
import { IMAGE_CODE_LENGTH } from '#/components/captcha/ImageCodeField';
import { Dialog } from '#/components/dialogs/Dialog';
import { useOwnVisibility } from '#/components/dialogs/useOwnVisibility';
import { type CaptchaRequest, cancellationApi } from '#/core/api/order/cancellation';
import { CommonMaskColor2 } from '#/core/constants/colors';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { hasLeftState, type ShownOrder } from '#/core/orders/hasLeftState';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { CaptchaCard } from './CaptchaCard';

export enum CancelFrom {
  /** The seller cancels of their own accord. */
  Seller = 1,
  /** The seller agrees to the buyer's request. */
  BuyersRequest = 2,
}

interface OrderCancelDialogProps {
  /** Only its changes count: set it back to false in both callbacks. */
  visible: boolean;
  order: ShownOrder;
  from?: CancelFrom;
  /** The chat card that carried the buyer's request. */
  messageId?: string;
  /** The order is cancelled; gets the code and the captcha's id that were accepted. */
  onSaveImgCode?: (code: string, captchaId: string) => void;
  cancelClick?: () => void;
}

const buyerCancelOrder = (request: CaptchaRequest) => call(cancellationApi.cancelWithCaptcha, request);
const sellerCancelOrder = (request: CaptchaRequest, MsgId: string) =>
  call(cancellationApi.agreeToCancel, { ...request, MsgId });

/** The seller's cancellation of an order, guarded by a picture code. */
export function OrderCancelDialog({
  visible,
  order,
  from = CancelFrom.Seller,
  messageId = '',
  onSaveImgCode,
  cancelClick,
}: OrderCancelDialogProps) {
  const { shown, opening, hide } = useOwnVisibility(visible);
  const [typed, setTyped] = useState({ opening, code: '' });
  const code = typed.opening === opening ? typed.code : '';
  const {
    data: captcha,
    status,
    refresh: getGraphic,
  } = useLoad((options) => call(cancellationApi.captcha, undefined, options), {
    enabled: visible,
  });
  const isOwn = from === CancelFrom.Seller;
  const orderId = order.Id;

  function close() {
    hide();
    cancelClick?.();
  }

  const confirm = useSubmitLock(async () => {
    if (code.length < IMAGE_CODE_LENGTH) return ToastUtil.showText('请输入验证码');
    const hasLeft = await hasLeftState(order);
    if (hasLeft) {
      appEvents.emit('orderChanged', { orderId });
      close();
    }
    if (hasLeft !== false) return;

    const request = { OrderId: orderId, VerifyCode: code, VerifyCodeGuid: captcha?.VerifyCodeGuid ?? '' };
    ToastUtil.showLoading();
    const answer = await (isOwn ? buyerCancelOrder(request) : sellerCancelOrder(request, messageId));
    if (!answer.ok) return appEvents.emit('orderChanged', { orderId });
    ToastUtil.hideAllTips();
    if (!answer.data) return ToastUtil.showText('验证码输入错误');

    appEvents.emit('orderChanged', { orderId });
    if (!isOwn) ToastUtil.showText('申请取消订单已取消');
    onSaveImgCode?.(code, request.VerifyCodeGuid);
    hide();
  });

  const cancel = () => !confirm.busy && close();

  return (
    <Dialog visible={shown} label="取消订单" maskColor={CommonMaskColor2} onClose={cancel}>
      <CaptchaCard
        title="取消订单"
        message={
          isOwn
            ? '您正在申请取消订单，提交后订单将以卖家原因取消，确认操作吗？'
            : '买家申请取消订单 提交后订单将以买家选择的原因取消，确认操作吗？'
        }
        code={code}
        onChangeCode={(text) => setTyped({ opening, code: text })}
        picture={captcha?.VerifyCodeImag}
        onRefresh={getGraphic}
        hasFailed={status === 'failed'}
        busy={confirm.busy}
        onConfirm={confirm}
        onCancel={cancel}
      />
    </Dialog>
  );
}
