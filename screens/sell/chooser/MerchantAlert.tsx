import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { PublishRefusalCode, type RequiredMerchant } from '#/core/api/merchant/publishCheck';
import { pushTitled } from '#/core/navigation/navigate';
import type { Refusal } from '#/core/request/outcome';

const NO_PERMISSION = '您没有发布此类商品的权限';

function wordsOf(code: number | undefined, { MerchantType = '' }: RequiredMerchant) {
  if (code === PublishRefusalCode.DepositTooLow) {
    return {
      title: '商家保证金余额不足',
      message: '您的商家保证金余额已不足50%，需补交保证金满50%后方可继续发布。',
      sure: '补交保证金',
    };
  }
  const kind = code === PublishRefusalCode.NotCertified ? `“${MerchantType}”` : '';
  return {
    title: NO_PERMISSION,
    message: `为保证服务质量，发布此类商品需要通过${kind}商家认证后才能发布。`,
    sure: '立即申请',
  };
}

interface MerchantAlertProps {
  refusal: Refusal | undefined;
  onClose: () => void;
}

/** Tells a seller that only merchants may publish these goods, and how to become one. */
export function MerchantAlert({ refusal, onClose }: MerchantAlertProps) {
  const merchant = (refusal?.envelope.StatusData?.ResultData ?? {}) as RequiredMerchant;

  function apply() {
    onClose();
    const { MerchantTypeVal = '', MerchantType } = merchant;
    pushTitled('ApplyMechant', '', {
      merchantType: MerchantTypeVal,
      name: MerchantType,
      from: 'PublishGameRoute',
    });
  }

  return (
    <CommonAlert
      visible={refusal !== undefined}
      {...wordsOf(refusal?.code, merchant)}
      cancel="取消"
      cancelClick={onClose}
      sureClick={apply}
      onBack={onClose}
    />
  );
}
