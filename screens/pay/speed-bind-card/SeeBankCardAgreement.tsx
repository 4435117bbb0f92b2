import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import type { CardKind, QuickPayAgreement, QuickPayBank } from '#/core/api/newpay/quickPay';
import { BankRow } from '#/screens/pay/cards/BankRow';
import { getDataSource } from './banks';

/** Covers the sheet with the card types, all but its title. */
const HEIGHT = 308;

interface SeeBankCardAgreementProps {
  backTypeItem: QuickPayBank | undefined;
  /** The sheet shows while a bank and a card type are set. */
  kind: CardKind | undefined;
  onItemClick(agreement: QuickPayAgreement): void;
  onCloseModal(): void;
}

export function SeeBankCardAgreement({
  backTypeItem,
  kind,
  onItemClick,
  onCloseModal,
}: SeeBankCardAgreementProps) {
  const agreements = backTypeItem && kind && getDataSource(backTypeItem, kind);

  return (
    <BottomSheet visible={agreements !== undefined} title="协议列表" height={HEIGHT} onClose={onCloseModal}>
      <ScrollView>
        {agreements?.map((agreement, index) => (
          <Fragment key={agreement.AgreementName}>
            {index > 0 && <CommonSeparator />}
            <BankRow title={agreement.AgreementName} onPress={() => onItemClick(agreement)} />
          </Fragment>
        ))}
      </ScrollView>
    </BottomSheet>
  );
}
