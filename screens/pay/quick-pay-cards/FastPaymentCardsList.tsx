/*
 * Loads the quick-pay cards, orders them and draws a face for each. A press on a face goes to
 * `actions.choose`; `useCardActions` is given the calls for the default and the deletion, the
 * texts and the reload, and its dialogs are drawn at the end of the page. An app event runs the
 * same reload.
 */
import { Page } from '#/components/layout/Page';
import { CommonEmptyView } from '#/components/lists/CommonEmptyView';
import { LoadState } from '#/components/lists/LoadState';
import { type QuickPayCard, quickPayApi } from '#/core/api/newpay/quickPay';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { CardFace } from '#/screens/pay/cards/CardFace';
import { cardFaceNumber, cardKindName, cardLabel } from '#/screens/pay/cards/cardTexts';
import { orderCards } from '#/screens/pay/cards/orderCards';
import { useCardActions } from '#/screens/pay/cards/useCardActions';

/**
 * One predicate serves the order, the actions and the mark on the face, so these three agree. A
 * missing flag counts as false.
 */
const isDefault = (card: QuickPayCard) => Boolean(card.IsDefault);

/** The tab "快捷支付银行卡" of the card management. Its cards are bound at the cashier only. */
export function FastPaymentCardsList() {
  const { data, status, reload } = useLoad((options) => call(quickPayApi.cards, undefined, options));
  useAppEvent('RefreshJDPayCardList', reload);
  // Without data this is an empty list, the same as for a member without cards. That is why the
  // page looks at `status` before it chooses between the loader and the empty view.
  const cards = orderCards(data ?? [], isDefault);

  const actions = useCardActions({
    isDefault,
    nameOf: cardLabel,
    settingDefalutCard: {
      send: ({ Id }) => call(quickPayApi.setDefault, { bindId: Id }),
      doneText: () => '默认快捷支付银行卡切换成功!',
    },
    deleteCard: { send: ({ Id }) => call(quickPayApi.remove, { bindId: Id }) },
    deleteQuestion: '删除后若想用此卡付款，需重新绑定。',
    reload,
  });

  return (
    <Page scroll>
      {cards.map((card) => (
        <CardFace
          key={card.Id}
          logo={card.BankLogo}
          name={card.BankName}
          kind={cardKindName(card)}
          number={cardFaceNumber(card)}
          isDefault={isDefault(card)}
          onPress={() => actions.choose(card)}
        />
      ))}
      {cards.length === 0 &&
        (status === 'loading' ? <LoadState status={status} onRetry={reload} /> : <CommonEmptyView />)}
      {actions.dialogs}
    </Page>
  );
}
