import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { ALIPAY_CARD_TYPE, type WithdrawCard, withdrawCardsApi } from '#/core/api/newpay/withdrawCards';
import { useAppEvent } from '#/core/events/useAppEvent';
import { useLoad } from '#/core/hooks/useLoad';
import { call } from '#/core/request/call';
import { CardFace } from '#/screens/pay/cards/CardFace';
import { isDefaultCard } from '#/screens/pay/cards/isDefaultCard';
import { orderCards } from '#/screens/pay/cards/orderCards';
import { useCardActions } from '#/screens/pay/cards/useCardActions';
import { AddCardRow } from './AddCardRow';

/** With exactly this many cards, the row that adds another is hidden. */
const FULL_LIST = 20;

const isAlipay = ({ Type }: WithdrawCard) => Type === ALIPAY_CARD_TYPE;

/** The bank cards and Alipay accounts that the user withdraws to. */
export function WithdrawCardsList() {
  const {
    data,
    status,
    reload: getDataList,
  } = useLoad((options) => call(withdrawCardsApi.list, undefined, options));
  useAppEvent('RefreshBankCardList', getDataList);
  const cards = orderCards(data ?? [], isDefaultCard);

  const actions = useCardActions({
    isDefault: isDefaultCard,
    nameOf: ({ BankName, CardNumber }) => `${BankName} ${CardNumber}`,
    settingDefalutCard: {
      send: ({ Id }) => call(withdrawCardsApi.setDefault, { id: Id }),
      doneText: (card) => (isAlipay(card) ? '默认支付宝切换成功！' : '默认银行卡切换成功!'),
    },
    deleteCard: {
      send: ({ Id }) => call(withdrawCardsApi.remove, { id: Id }),
      doneText: (card) => (isAlipay(card) ? '支付宝删除成功!' : '银行卡删除成功!'),
    },
    deleteQuestion: '您确定要删除此银行卡吗？',
    reload: getDataList,
  });

  if (status !== 'ready') return <LoadState status={status} onRetry={getDataList} />;

  return (
    <Page scroll>
      {cards.map((card) => (
        <CardFace
          key={card.Id}
          logo={card.Img}
          name={card.BankName}
          number={card.CardNumber}
          isDefault={isDefaultCard(card)}
          onPress={() => actions.choose(card)}
        />
      ))}
      {cards.length !== FULL_LIST && <AddCardRow />}
      {actions.dialogs}
    </Page>
  );
}
