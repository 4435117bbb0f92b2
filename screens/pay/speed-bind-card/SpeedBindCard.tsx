import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { space } from '#/core/constants/theme';
import { returnOrPush } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { carriedParams } from '#/core/pay/carriedParams';
import { BankLogo } from '#/screens/pay/cards/BankLogo';
import { BankRow } from '#/screens/pay/cards/BankRow';
import { TextLink } from '#/screens/pay/cards/TextLink';
import { getItemBankCardType } from './banks';
import { SeeBankCardAgreement } from './SeeBankCardAgreement';
import { SelectBackTypeModal } from './SelectBackTypeModal';
import { useSpeedBindCard } from './useSpeedBindCard';

/** The banks whose cards can be bound, in the middle of a payment, without typing a number. */
export function SpeedBindCard({ navigation, route }: ScreenProps<'SpeedBindCard'>) {
  const { params } = route;
  const binding = useSpeedBindCard(route);
  const { list, banks, backTypeItem } = binding;
  useHeaderMenu();

  // Clears the text, or the same failure could not show a second time.
  const dismissFailure = () => navigation.setParams({ msg: undefined });
  // Returns to the open cashier, where the chosen card stays chosen.
  const backToCashier = () =>
    returnOrPush('CashDesk', '', carriedParams(params), ({ orderId }) => orderId === params.orderId);

  return (
    <Page scroll>
      <FocusAwareStatusBar barStyle="dark-content" />
      <Card flush title="免输卡号，快速绑定">
        {banks.length === 0 && <LoadState status={list.status} onRetry={list.reload} style={styles.empty} />}
        {banks.map((bank, index) => (
          <Fragment key={bank.BankCode}>
            {index > 0 && <CommonSeparator leftMargin={space.md} rightMargin={space.md} />}
            <BankRow
              icon={<BankLogo uri={bank.BankLogo} />}
              title={bank.BankName}
              hint={getItemBankCardType(bank)}
              onPress={() => binding.chooseBank(bank)}
            />
          </Fragment>
        ))}
        {binding.isCollapsed && (
          <TextLink text="展开全部银行" icon={ChevronDown} onPress={binding.expand} style={styles.more} />
        )}
      </Card>

      <SelectBackTypeModal
        backTypeItem={backTypeItem}
        busy={binding.applyBindBankCard.busy}
        onBindBankPay={binding.applyBindBankCard}
        onSeeAgreement={binding.seeAgreements}
        onCloseModal={binding.closeTypes}
      />
      <SeeBankCardAgreement
        backTypeItem={backTypeItem}
        kind={binding.agreementKind}
        onItemClick={binding.readAgreement}
        onCloseModal={() => binding.seeAgreements(undefined)}
      />
      <CommonAlert
        visible={Boolean(params.msg)}
        title={params.msg}
        cancel="其他支付方式"
        sure="换绑其他卡"
        cancelClick={backToCashier}
        sureClick={dismissFailure}
        onBack={dismissFailure}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  empty: { minHeight: 400 },
  more: { height: 48 },
});
