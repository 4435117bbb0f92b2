import { useState } from 'react';
import { IMAGE_CODE_LENGTH } from '#/components/captcha/ImageCodeField';
import { Dialog } from '#/components/dialogs/Dialog';
import { useOwnVisibility } from '#/components/dialogs/useOwnVisibility';
import { type CaptchaRequest, cancellationApi } from '#/core/api/order/cancellation';
import { CommonMaskColor2 } from '#/core/constants/colors';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { hasStateChanged, type ShownOrder } from '#/core/orders/hasStateChanged';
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
  /** The dialog also hides itself. Set this back to false in both callbacks, or it can't open again. */
  visible: boolean;
  order: ShownOrder;
  from?: CancelFrom;
  /** The chat card that carried the buyer's request. */
  messageId?: string;
  /** Called once the order is cancelled, with the accepted code and the captcha's id. */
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
  const { shown, hide } = useOwnVisibility(visible);
  // The load's `key`, so that a refresh removes the old picture at once. With `reload` it would stay, and an automatic
  // retry could replace it while the user reads.
  const [refreshes, setRefreshes] = useState(0);
  const { data: captcha, status } = useLoad((options) => call(cancellationApi.captcha, undefined, options), {
    key: refreshes,
    enabled: visible,
  });
  const VerifyCodeGuid = captcha?.VerifyCodeGuid ?? '';
  const [typed, setTyped] = useState({ VerifyCodeGuid, code: '' });
  const code = typed.VerifyCodeGuid === VerifyCodeGuid ? typed.code : '';
  const isOwn = from === CancelFrom.Seller;

  function close() {
    hide();
    cancelClick?.();
  }

  const confirm = useSubmitLock(async () => {
    if (code.length < IMAGE_CODE_LENGTH) return ToastUtil.showText('请输入验证码');
    const hasChanged = await hasStateChanged(order);
    if (hasChanged) close();
    // `undefined`: the order's state couldn't be loaded, so don't cancel.
    if (hasChanged !== false) return;

    const request = { OrderId: order.Id, VerifyCode: code, VerifyCodeGuid };
    ToastUtil.showLoading();
    const answer = await (isOwn ? buyerCancelOrder(request) : sellerCancelOrder(request, messageId));
    if (!answer.ok) return;
    ToastUtil.hideAllTips();
    if (!answer.data) return ToastUtil.showText('验证码输入错误');
    if (!isOwn) ToastUtil.showText('申请取消订单已取消');
    onSaveImgCode?.(code, VerifyCodeGuid);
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
        onChangeCode={(text) => setTyped({ VerifyCodeGuid, code: text })}
        picture={captcha?.VerifyCodeImag}
        onRefresh={() => setRefreshes(refreshes + 1)}
        hasFailed={status === 'failed'}
        busy={confirm.busy}
        onConfirm={confirm}
        onCancel={cancel}
      />
    </Dialog>
  );
}
