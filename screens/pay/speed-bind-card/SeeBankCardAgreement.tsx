import { Fragment } from 'react';
import { ScrollView } from 'react-native';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import type { CardKind, QuickPayAgreement, QuickPayBank } from '#/core/api/newpay/quickPay';
import { BankRow } from '#/screens/pay/cards/BankRow';
import { getDataSource } from './banks';

/** Leaves just the title of the type sheet in sight. */
const HEIGHT = 308;

interface SeeBankCardAgreementProps {
  backTypeItem: QuickPayBank | undefined;
  /** The sheet shows while there are a bank and a kind of card. */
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
