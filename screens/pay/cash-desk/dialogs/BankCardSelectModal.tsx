import CirclePlus from 'lucide-react-native/icons/circle-plus';
import { Fragment } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import type { QuickPayCard } from '#/core/api/newpay/quickPay';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { BankLogo } from '#/screens/pay/cards/BankLogo';
import { BankRow } from '#/screens/pay/cards/BankRow';
import { cardLabel } from '#/screens/pay/cards/cardTexts';

interface BankCardSelectModalProps {
  visible: boolean;
  cards: QuickPayCard[];
  hideModal(): void;
  onSelectBindBankPay(card: QuickPayCard): void;
  onBindNewBankPay(): void;
}

export function BankCardSelectModal({ visible, cards, hideModal, ...on }: BankCardSelectModalProps) {
  return (
    <BottomSheet visible={visible} title="选择银行卡" onClose={hideModal}>
      <ScrollView contentContainerStyle={styles.list}>
        {cards.map((card) => (
          <Fragment key={card.Id}>
            <BankRow
              icon={<BankLogo uri={card.BankLogo} />}
              title={cardLabel(card)}
              onPress={() => on.onSelectBindBankPay(card)}
            />
            <CommonSeparator />
          </Fragment>
        ))}
        <BankRow
          icon={<CirclePlus size={24} color={ThemeColor} strokeWidth={1.6} />}
          title="使用新卡付款"
          onPress={on.onBindNewBankPay}
        />
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: space.xl },
});
