import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { PayType } from '#/core/api/newpay/cashier';
import type { QuickPayCard } from '#/core/api/newpay/quickPay';
import { TextLink } from '#/screens/pay/cards/TextLink';
import { foldOf, limitMessage, type PayInfo, type Selection } from '#/screens/pay/cash-desk/amounts';
import { BankCardRow, PayTypeRow } from './PayTypeRow';
import { PAY_TYPE_LOOKS } from './payTypeLooks';

interface PayTypeListProps {
  info: PayInfo;
  selection: Selection;
  card: QuickPayCard | undefined;
  onSelect(payType: number): void;
  onChangeCard(): void;
}

export function PayTypeList({ info, selection, card, onSelect, onChangeCard }: PayTypeListProps) {
  const [isUnfolded, setUnfolded] = useState(false);
  const [tip, setTip] = useState<'limit' | 'coupon'>();
  const { folded, offersMore } = foldOf(info, isUnfolded, selection);
  // Once WeChat has shown, the list does not fold again.
  if (!folded && !isUnfolded) setUnfolded(true);
  const hideTip = () => setTip(undefined);
  const tipButton = { sure: '我知道了', sureClick: hideTip, onBack: hideTip };

  return (
    <>
      {info.PayTypes.map((row) => {
        const look = PAY_TYPE_LOOKS[row.PayType];
        if (!look || (folded && row.PayType === PayType.WeChat)) return null;
        const shared = { info, row, look, selection, onSelect, onLimitTip: () => setTip('limit') };
        return (
          <Fragment key={row.Id}>
            <CommonSeparator rightMargin={12} />
            {row.PayType === PayType.BankCard ? (
              <BankCardRow
                {...shared}
                card={card}
                onChangeCard={onChangeCard}
                onCouponTip={() => setTip('coupon')}
              />
            ) : (
              <PayTypeRow {...shared} />
            )}
          </Fragment>
        );
      })}
      {offersMore && (
        <>
          <CommonSeparator rightMargin={12} />
          <TextLink
            text="更多支付方式"
            icon={ChevronDown}
            onPress={() => setUnfolded(true)}
            style={styles.more}
          />
        </>
      )}

      <CommonAlert visible={tip === 'limit'} title="温馨提示" message={limitMessage(info)} {...tipButton} />
      <CommonAlert
        visible={tip === 'coupon'}
        title="满减活动规则"
        htmlString={info.UserCoupon?.CouponRules}
        userHTMLView
        {...tipButton}
      />
    </>
  );
}

const styles = StyleSheet.create({
  more: { height: 44 },
});
