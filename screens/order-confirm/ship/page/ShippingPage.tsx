import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View } from 'react-native';
import { PublishPromptView } from '#/components/form/prompts/PublishPromptView';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { radius, space } from '#/core/constants/theme';
import { proceedsOf, rateTexts } from '#/core/money/offerRates';
import { navigateTo } from '#/core/navigation/navigate';
import { ConfirmForm } from '#/screens/order-confirm/form/ConfirmForm';
import { ContactCard } from '#/screens/order-confirm/form/ContactCard';
import { ConfirmBar } from '#/screens/order-confirm/frame/ConfirmBar';
import { ConfirmPage } from '#/screens/order-confirm/frame/ConfirmPage';
import { GameCard } from '#/screens/order-confirm/frame/GameCard';
import type { useAgreement } from '#/screens/order-confirm/frame/useAgreement';
import { RateLine } from '#/screens/order-confirm/offers/RateLine';
import { clampedCount } from '#/screens/order-confirm/ship/amounts';
import { CountCard } from '#/screens/order-confirm/ship/CountCard';
import { BAND } from '#/screens/order-confirm/ship/page/band';
import { isCanClickCommit } from '#/screens/order-confirm/ship/page/checks';
import { useReceiveOrder } from '#/screens/order-confirm/ship/useReceiveOrder';
import type { useShipping } from '#/screens/order-confirm/ship/useShipping';

interface ShippingPageProps {
  shopNumber: string;
  count: string;
  setCount: (count: string) => void;
  agreement: ReturnType<typeof useAgreement>;
  pressWith: ReturnType<typeof useShipping>;
}

/** Everything that is reset when the user comes back to the screen. */
export function ShippingPage({ shopNumber, count, setCount, agreement, pressWith }: ShippingPageProps) {
  const order = useReceiveOrder(shopNumber, 'page');
  const { detail, offer, game } = order;
  const proceeds = proceedsOf(count, offer ?? {});

  function setEndInput() {
    const clamped = offer ? clampedCount(count, offer) : count;
    setCount(clamped);
    return clamped;
  }

  const confirm = pressWith(order, () => {
    const clamped = setEndInput();
    return isCanClickCommit(order, agreement.complaint) && order.isLoaded() ? clamped : undefined;
  });

  return (
    <ConfirmPage
      footer={
        <ConfirmBar
          agreement={agreement}
          lead="我已阅读并同意"
          label="确定出货"
          total={offer && proceeds}
          showsTotalApart
          onConfirm={confirm}
          loads={order.loads}
          hidesWithKeyboardOn={['android']}
        />
      }
    >
      <View>
        <LinearGradient {...BAND} style={styles.band} />
        <GameCard icon={game?.icon}>
          {offer && (
            <RateLine
              {...rateTexts(offer, {
                unit: offer.NumUnit ?? '',
                decimals: 4,
                yuanPerUnit: offer.SinglePrice,
              })}
            />
          )}
          <Text numberOfLines={1} style={CommonStyle.text12LightStyle}>
            {game && [game.name, ...game.servers, ...game.types].join('/')}
          </Text>
        </GameCard>
      </View>
      <PublishPromptView
        prompt={order.prompt}
        onTapLink={(url) => navigateTo('webView', { url })}
        style={styles.prompt}
      />
      <CountCard
        offer={offer}
        count={count}
        proceeds={offer && proceeds}
        onCount={setCount}
        onLeave={setEndInput}
      />
      {!offer && <LoadState status={detail.status} onRetry={detail.reload} />}
      <ConfirmForm form={order.tradeForm} isRight />
      <ConfirmForm form={order.receiveForm} isRight />
      <ContactCard row={order.contact.row} />
    </ConfirmPage>
  );
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    width: '100%',
    height: 56,
    borderBottomLeftRadius: radius.xl,
    borderBottomRightRadius: radius.xl,
  },
  prompt: { marginHorizontal: space.md, marginTop: space.md },
});
