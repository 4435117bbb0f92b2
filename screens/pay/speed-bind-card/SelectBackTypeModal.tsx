import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Touchable } from '#/components/controls/Touchable';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CardKind, type QuickPayBank } from '#/core/api/newpay/quickPay';
import { CommonCCCCCC, CommonF7F8FC, CommonLightGrayColor, ThemeColor } from '#/core/constants/colors';
import { radius, space, themeTint } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { BankLogo } from '#/screens/pay/cards/BankLogo';
import { binds, firstKindOf, statusOf } from './banks';

const THROTTLE_MS = 1000;
const KINDS = [
  { kind: CardKind.Debit, name: '储蓄卡' },
  { kind: CardKind.Credit, name: '信用卡' },
];

interface ChoiceProps {
  busy: boolean;
  onBindBankPay(kind: CardKind, bank: QuickPayBank): void;
  onSeeAgreement(kind: CardKind): void;
}

interface SelectBackTypeModalProps extends ChoiceProps {
  /** The sheet shows while a bank is set. */
  backTypeItem: QuickPayBank | undefined;
  onCloseModal(): void;
}

export function SelectBackTypeModal({
  backTypeItem: bank,
  onCloseModal,
  ...choice
}: SelectBackTypeModalProps) {
  // Kept here, so that it outlasts an agreement that covers the sheet. It resets with each bank.
  const [chosen, choose] = useState<CardKind>();
  if (!bank && chosen !== undefined) choose(undefined);

  return (
    <BottomSheet visible={bank !== undefined} title="选择卡类型" onClose={onCloseModal}>
      {bank && <KindChoice bank={bank} chosen={chosen ?? firstKindOf(bank)} choose={choose} {...choice} />}
    </BottomSheet>
  );
}

interface KindChoiceProps extends ChoiceProps {
  bank: QuickPayBank;
  chosen: CardKind;
  choose(kind: CardKind): void;
}

function KindChoice({ bank, chosen, choose, busy, onBindBankPay, onSeeAgreement }: KindChoiceProps) {
  const goOn = useThrottledPress(() => onBindBankPay(chosen, bank), THROTTLE_MS);

  return (
    <View style={styles.body}>
      <View style={[CommonStyle.viewRow, styles.centred, styles.bank]}>
        <BankLogo uri={bank.BankLogo} size={32} />
        <Text numberOfLines={1} style={[CommonStyle.text18BStyle, styles.bankName]}>
          {bank.BankName}
        </Text>
      </View>
      <View role="radiogroup" style={[CommonStyle.viewRow, styles.options]}>
        {KINDS.map(({ kind, name }) => (
          <Touchable
            key={kind}
            role="radio"
            label={name}
            aria-checked={kind === chosen}
            disabled={!binds(bank, kind)}
            onPress={() => choose(kind)}
            style={[CommonStyle.viewColumn, styles.option, kind === chosen && styles.chosen]}
          >
            <Text
              style={[
                kind === chosen ? CommonStyle.text16BThemeStyle : CommonStyle.text16Style,
                !binds(bank, kind) && styles.unavailable,
              ]}
            >
              {name}
            </Text>
            {statusOf(bank, kind) === 'N' && (
              <Text style={[CommonStyle.text10WhiteStyle, styles.badge]}>暂不支持</Text>
            )}
          </Touchable>
        ))}
      </View>
      <View style={[CommonStyle.viewRow, styles.centred]}>
        <Text style={CommonStyle.text12LightStyle}>同意协议并查看</Text>
        <Button label="《服务协议》" variant="text" size="small" onPress={() => onSeeAgreement(chosen)} />
      </View>
      <Button label="同意协议并下一步" busy={busy} onPress={goOn} />
      <Text style={[CommonStyle.text12LightStyle, styles.note]}>将跳转银行页面选卡，以便快速绑定</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: space.sm, padding: space.lg },
  centred: { justifyContent: 'center' },
  bank: { gap: space.sm },
  bankName: { flexShrink: 1 },
  options: { gap: space.md, marginTop: space.lg, marginBottom: space.xxl },
  option: {
    flex: 1,
    height: 64,
    borderWidth: 1,
    borderColor: CommonF7F8FC,
    borderRadius: radius.md,
    backgroundColor: CommonF7F8FC,
    overflow: 'hidden',
  },
  chosen: { borderColor: ThemeColor, backgroundColor: themeTint },
  unavailable: { color: CommonLightGrayColor },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 6,
    paddingVertical: space.xxs,
    borderBottomLeftRadius: radius.md,
    backgroundColor: CommonCCCCCC,
  },
  note: { marginTop: space.xs, textAlign: 'center' },
});
