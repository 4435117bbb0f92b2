import { ALIPAY_CARD_TYPE, USABLE_CARD_STATE, type WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { pictures } from '#/sandbox/art/pictures';
import type { Ids } from '#/sandbox/world/ids';
import type { User, Users } from '#/sandbox/world/users';

const CARD_UNDER_REVIEW = 100;

type NewCard = Pick<WithdrawCard, 'BankName' | 'CardNumber'> & Partial<WithdrawCard>;

/** The bank cards and Alipay accounts that users withdraw to. */
export function createWithdrawCards(ids: Ids, users: Users) {
  const cards = new Map<User, WithdrawCard[]>();

  /** The user's own list: change it in place. */
  function of(user: User) {
    const own = cards.get(user) ?? [];
    cards.set(user, own);
    return own;
  }

  function add(user: User, details: NewCard) {
    const card: WithdrawCard = {
      Id: String(7000 + ids.next('withdrawCard')),
      Type: 1,
      IsDefault: 0,
      Img: pictures.bankLogo(details.BankName),
      CardState: USABLE_CARD_STATE,
      ArriveMinTime: 30,
      ArriveMaxTime: 120,
      Remark: '',
      WithdrawRate: 0.005,
      MinMoney: 1,
      MaxMoney: 25,
      ...details,
    };
    of(user).push(card);
    return card;
  }

  for (const user of ['buyer', 'seller', 'merchant'].map(users.named)) {
    add(user, { BankName: '支付宝', CardNumber: user.phone, Type: ALIPAY_CARD_TYPE, WithdrawRate: 0.01 });
    add(user, { BankName: '招商银行', CardNumber: '6214********3308', IsDefault: 1 });
  }
  add(users.named('merchant'), {
    BankName: '支付宝',
    CardNumber: 'shop@velmora.test',
    Type: ALIPAY_CARD_TYPE,
  });
  add(users.named('seller'), {
    BankName: '中国建设银行',
    CardNumber: '6217********5126',
    CardState: CARD_UNDER_REVIEW,
  });

  return { of, add };
}
