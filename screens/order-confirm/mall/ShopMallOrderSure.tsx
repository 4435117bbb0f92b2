import { StyleSheet, Text } from 'react-native';
import { AgreementDialog } from '#/components/form/prompts/AgreementDialog';
import { Card } from '#/components/layout/Card';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { rateTexts } from '#/core/money/offerRates';
import type { ScreenProps } from '#/core/navigation/routes';
import { ConfirmForm } from '#/screens/order-confirm/form/ConfirmForm';
import { ContactCard } from '#/screens/order-confirm/form/ContactCard';
import { ConfirmBar } from '#/screens/order-confirm/frame/ConfirmBar';
import { ConfirmPage } from '#/screens/order-confirm/frame/ConfirmPage';
import { ConfirmSheet } from '#/screens/order-confirm/frame/ConfirmSheet';
import { InsuranceCard } from '#/screens/order-confirm/insurance/InsuranceCard';
import { PriceCard } from '#/screens/order-confirm/mall/PriceCard';
import { useMallOrder } from '#/screens/order-confirm/mall/useMallOrder';
import { RateLine } from '#/screens/order-confirm/offers/RateLine';
import { useClearPhoneNumOnFocus } from '#/screens/order-confirm/ordering/clearPhoneNum';

/** Buys game coins from a merchant's mall offer. */
export function ShopMallOrderSure({ route }: ScreenProps<'ShopMallOrderSureModal'>) {
  const { detail, offer, game, prompt, purchase, form, contact, agreement, confirm, loads } = useMallOrder(
    route.params,
  );
  useClearPhoneNumOnFocus();

  return (
    <ConfirmSheet>
      <ConfirmPage
        prompt={prompt}
        footer={
          <ConfirmBar
            agreement={agreement}
            total={offer && purchase.total}
            onConfirm={confirm}
            loads={loads}
            hidesWithKeyboardOn={['android', 'ios']}
          />
        }
      >
        {offer && (
          <Card style={styles.info}>
            <RateLine
              {...rateTexts(offer, { unit: offer.Unit ?? '', decimals: 2, yuanPerUnit: offer.UnitPrice })}
            />
            {game && (
              <Text numberOfLines={1} style={CommonStyle.text12LightStyle}>
                {[...game.types, ...game.servers].join(' | ')}
              </Text>
            )}
          </Card>
        )}
        <PriceCard offer={offer} purchase={purchase} />
        {!offer && <LoadState status={detail.status} onRetry={detail.reload} />}
        <ConfirmForm form={form} separated hasReadOnlyLines defaultIndexTxt="请选择" />
        <InsuranceCard insurance={purchase.insurance} tapInsuranceNotice={agreement.openNotice} />
        <ContactCard row={contact.row} />
      </ConfirmPage>
      <AgreementDialog {...agreement.dialog} />
    </ConfirmSheet>
  );
}

const styles = StyleSheet.create({
  info: { gap: space.xs },
});
