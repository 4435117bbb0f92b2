/*
 * Draws one price-reduction request as a card: its status, its goods with the original price
 * struck through, and the price offered. `buttonsOf` decides from the request and the viewer's
 * role which buttons stand at the foot. The card changes nothing itself: a press on it or on a
 * button goes up through `onPress`, and the list that renders the card acts on it. The status is
 * shown twice over, as words from `getOrderStr` and as a badge chosen by `lookOf`.
 */
import { StyleSheet, View } from 'react-native';
import { CardButton } from '#/components/order/card/CardButton';
import { GoodsLine } from '#/components/order/card/GoodsLine';
import { OrderCard } from '#/components/order/card/OrderCard';
import { OrderFooterView } from '#/components/order/card/OrderFooterView';
import { OrderHeaderView } from '#/components/order/card/OrderHeaderView';
import { CurrentRole, PriceReductionStatus } from '#/core/api/order/codes';
import { placeNamesOf } from '#/core/catalogue/placeNames';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import type { ListedRequest } from '#/core/orders/priceReductions';
import { getOrderStr } from '#/core/orders/statusWords';
import {
  buttonsOf,
  LABELS,
  type RequestAction,
} from '#/screens/seller-goods/price-reductions/actions/buttons';
import type { RequestPress } from '#/screens/seller-goods/price-reductions/actions/useRequestActions';
import { validityOf } from './validity';

/**
 * The tests let 2000 ms or more pass between two presses on one button, so that the second gets
 * through. With a longer throttle here they would no longer reach the guards behind it.
 */
const THROTTLE_MS = 2000;

/**
 * Actions without an entry pass an undefined tone, which leaves the look to `CardButton`.
 */
const TONES: Partial<Record<RequestAction, 'theme' | 'green'>> = { pay: 'theme', agree: 'green' };

/** The state whose badge the card shows. An unpaid request is waiting for its buyer, but has failed for its seller. */
function lookOf(status: PriceReductionStatus, role: CurrentRole) {
  switch (status) {
    case PriceReductionStatus.Accepted:
    case PriceReductionStatus.AcceptedSecond:
    case PriceReductionStatus.AcceptedThird:
      return '交易成功';
    case PriceReductionStatus.AwaitingSeller:
      return '待确认';
    case PriceReductionStatus.Unpaid:
      return role === CurrentRole.Buyer ? '待确认' : '降价失败';
    // Any status not named above, even one that the app doesn't know, gets the badge of a failure.
    default:
      return '降价失败';
  }
}

interface CellItemProps {
  request: ListedRequest;
  role: CurrentRole;
  /**
   * Gets 'detail' for a press on the card itself, or else the action of the button pressed.
   */
  onPress: (what: RequestPress) => void;
}

/** The card of a request for a lower price. */
export function CellItem({ request, role, onPress }: CellItemProps) {
  const open = useThrottledPress(() => onPress('detail'), THROTTLE_MS);
  const { game, route, types } = placeNamesOf(request.gameInfo);
  // These words can differ from those that pick the badge: a buyer's unpaid request reads 等待支付 but
  // looks like 待确认.
  const state = getOrderStr(request.Status, true);
  const buttons = buttonsOf(request, role);

  return (
    <OrderCard
      testID={`bid-${request.Id}`}
      onPress={open}
      foot={
        buttons.length > 0 && (
          <View style={styles.buttons}>
            {buttons.map((action) => (
              <ActionButton key={action} action={action} onPress={onPress} />
            ))}
          </View>
        )
      }
    >
      <View style={styles.content}>
        <OrderHeaderView
          dealType={Number(request.DealType)}
          title={[game, types.join('/')].filter(Boolean).join(' - ')}
          state={state}
          looksLike={lookOf(request.Status, role)}
        />
        <GoodsLine
          line={{
            Title: request.Title ?? '',
            route: route.join('/'),
            icon: request.gameInfo.GameInfo?.Icon,
            DealPrice: request.OriginalPrice,
            GoodsCount: request.DealNum,
          }}
          note={validityOf(request)}
          isPriceStruck
        />
        <OrderFooterView label="出价：" total={request.DealPrice} />
      </View>
    </OrderCard>
  );
}

function ActionButton({ action, onPress }: { action: RequestAction } & Pick<CellItemProps, 'onPress'>) {
  // The throttle is a hook, which can't be called in the card's `map` because the number of
  // buttons varies. That is why a button is a component of its own.
  const press = useThrottledPress(() => onPress(action), THROTTLE_MS);
  return <CardButton label={LABELS[action]} tone={TONES[action]} onPress={press} />;
}

const styles = StyleSheet.create({
  content: { gap: 10 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 10, marginTop: 20 },
});
