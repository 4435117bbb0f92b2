import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Info from 'lucide-react-native/icons/info';
import { StyleSheet, Text } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { PayTypeOption } from '#/core/api/newpay/cashier';
import type { QuickPayCard } from '#/core/api/newpay/quickPay';
import { ThemeColor } from '#/core/constants/colors';
import { radius, space, themeTint } from '#/core/constants/theme';
import { BankLogo } from '#/screens/pay/cards/BankLogo';
import { cardLabel } from '#/screens/pay/cards/cardTexts';
import { TextLink } from '#/screens/pay/cards/TextLink';
import { money, type PayInfo, rowFigures, type Selection } from '#/screens/pay/cash-desk/amounts';
import { ChoiceRow } from './ChoiceRow';
import { ICON_SIZE, type Look, PayIcon } from './payTypeLooks';

interface PayTypeRowProps {
  info: PayInfo;
  row: PayTypeOption;
  look: Look;
  selection: Selection;
  onSelect(payType: number): void;
  onLimitTip(): void;
}

/** Alipay, Huabei or WeChat. Over its limit, it cannot be chosen. */
export function PayTypeRow({ info, row, look, selection, onSelect, onLimitTip }: PayTypeRowProps) {
  const { isOverLimit, fee, instalment } = rowFigures(info, row, selection.combined);
  const selected = selection.payType === row.PayType;
  const feeText = selected && fee && <Text style={CommonStyle.text12ThemeStyle}>{`手续费 ${fee}`}</Text>;

  return (
    <ChoiceRow
      icon={<PayIcon look={look} />}
      name={look.name}
      aside={
        selected && instalment && <Text style={CommonStyle.text12ThemeStyle}>{`${instalment}元×3期`}</Text>
      }
      tail={isOverLimit ? <Limit row={row} onPress={onLimitTip} /> : feeText}
      mark={isOverLimit ? undefined : { selected, onSelect: () => onSelect(row.PayType) }}
    >
      <Label row={row} />
    </ChoiceRow>
  );
}

interface BankCardRowProps extends PayTypeRowProps {
  card: QuickPayCard | undefined;
  onChangeCard(): void;
  onCouponTip(): void;
}

/** Quick pay. It can be selected even over its limit; the pay button is disabled then. */
export function BankCardRow({ info, row, look, selection, card, ...on }: BankCardRowProps) {
  const { combined, payType } = selection;
  const coupon = info.UserCoupon;

  return (
    <ChoiceRow
      icon={card ? <BankLogo uri={card.BankLogo} size={ICON_SIZE} /> : <PayIcon look={look} />}
      name={card ? cardLabel(card) : look.name}
      tail={
        card && <TextLink text="换卡" icon={ChevronRight} onPress={on.onChangeCard} style={styles.change} />
      }
      mark={{ selected: payType === row.PayType, onSelect: () => on.onSelect(row.PayType) }}
    >
      {coupon?.CouponIsShow && !combined && (
        <TextLink
          text={coupon.CouponTile || '满减活动规则'}
          icon={Info}
          color={ThemeColor}
          onPress={on.onCouponTip}
          textStyle={styles.coupon}
        />
      )}
      {rowFigures(info, row, combined).isOverLimit && <Limit row={row} onPress={on.onLimitTip} />}
      {combined && <Label row={row} />}
    </ChoiceRow>
  );
}

const Limit = ({ row, onPress }: { row: PayTypeOption; onPress(): void }) => (
  <TextLink text={`单笔限额${money(row.PayMaxMoney)}元`} icon={Info} onPress={onPress} />
);

const Label = ({ row }: { row: PayTypeOption }) =>
  row.PayWayLable ? <Text style={CommonStyle.text12LightStyle}>{row.PayWayLable}</Text> : null;

const styles = StyleSheet.create({
  change: { gap: 0 },
  coupon: {
    paddingHorizontal: space.xs,
    paddingVertical: 1,
    borderRadius: radius.xs,
    backgroundColor: themeTint,
    fontSize: 11,
    overflow: 'hidden',
  },
});
