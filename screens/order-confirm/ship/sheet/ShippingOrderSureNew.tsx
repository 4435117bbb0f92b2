import { StyleSheet, Text } from 'react-native';
import { PublishBottomHTMLModal } from '#/components/form/prompts/PublishBottomHTMLModal';
import { Card } from '#/components/layout/Card';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { proceedsOf } from '#/core/money/offerRates';
import type { ScreenProps } from '#/core/navigation/routes';
import { ConfirmForm } from '#/screens/order-confirm/form/ConfirmForm';
import { ContactCard } from '#/screens/order-confirm/form/ContactCard';
import { ConfirmBar } from '#/screens/order-confirm/frame/ConfirmBar';
import { ConfirmPage } from '#/screens/order-confirm/frame/ConfirmPage';
import { ConfirmSheet } from '#/screens/order-confirm/frame/ConfirmSheet';
import { RateLine } from '#/screens/order-confirm/offers/RateLine';
import { sheetRateTexts } from '#/screens/order-confirm/ship/amounts';
import { CountCard } from '#/screens/order-confirm/ship/CountCard';
import { useShippingSheet } from '#/screens/order-confirm/ship/sheet/useShippingSheet';

/** Sells game coins to a merchant's receiving offer. */
export function ShippingOrderSureNew({ route }: ScreenProps<'ShippingOrderSureNewModal'>) {
  const sheet = useShippingSheet(route.params);
  const { order, offer, count, agreement } = sheet;
  const { detail, game } = order;
  const proceeds = proceedsOf(count, offer);

  return (
    <ConfirmSheet title="我要卖">
      <ConfirmPage
        prompt={order.prompt}
        footer={
          <ConfirmBar
            agreement={agreement}
            label="确认出货"
            total={proceeds}
            onConfirm={sheet.confirm}
            loads={order.loads}
          />
        }
      >
        <Card style={styles.goods}>
          {game && (
            <>
              <Text numberOfLines={1} style={CommonStyle.text16BStyle}>
                {game.name}
              </Text>
              <Text style={CommonStyle.text12LightStyle}>{[...game.servers, ...game.types].join(' | ')}</Text>
            </>
          )}
          <RateLine {...sheetRateTexts(offer)} />
        </Card>
        <CountCard
          offer={offer}
          count={count}
          proceeds={sheet.hasCount ? proceeds : undefined}
          onCount={sheet.setCount}
          onLeave={sheet.liftEmptyCount}
        />
        {!order.offer && <LoadState status={detail.status} onRetry={detail.reload} />}
        <ConfirmForm form={order.tradeForm} separated receivingOffer />
        <ConfirmForm form={order.receiveForm} separated receivingOffer routeTitle="fieldName" />
        <ContactCard row={order.contact.row} checkResult={sheet.contactFinding} />
      </ConfirmPage>
      <PublishBottomHTMLModal {...agreement.notice} />
    </ConfirmSheet>
  );
}

const styles = StyleSheet.create({
  goods: { gap: space.xs },
});
