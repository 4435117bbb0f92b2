import { Text } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { saveNumber } from '#/core/money/format';
import { ownFundsFallShort, type PayInfo } from '#/screens/pay/cash-desk/amounts';
import { ChoiceRow } from './ChoiceRow';
import { ownFundsLook, PayIcon } from './payTypeLooks';

interface OwnFundsRowProps {
  info: PayInfo;
  selected: boolean;
  onSelect(): void;
}

export function OwnFundsRow({ info, selected, onSelect }: OwnFundsRowProps) {
  const look = ownFundsLook(info);
  const hasFunds = info.LeftMoney > 0;

  return (
    <ChoiceRow
      icon={<PayIcon look={look} />}
      name={look.name}
      aside={<Text style={CommonStyle.text12LightStyle}>{`(余额${saveNumber(info.LeftMoney, 2)}元)`}</Text>}
      tail={
        hasFunds && ownFundsFallShort(info) && <Text style={CommonStyle.text12ThemeStyle}>需组合支付</Text>
      }
      mark={{ selected: selected && hasFunds, disabled: !hasFunds, onSelect }}
    />
  );
}
