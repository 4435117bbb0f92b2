/*
 * Keeps each user's withdrawal cards in one mutable list, and issues short-lived tokens tied to a
 * user. The seeds are added while the module is being created, so the demo accounts must exist by
 * then. Adding or removing a card doesn't touch the default mark of the others; callers restore
 * that with `keepDefault` or `setDefault`.
 */
import { ALIPAY_CARD_TYPE, USABLE_CARD_STATE, type WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { pictures } from '#/sandbox/art/pictures';
import type { Clock } from '#/sandbox/world/clock';
import type { Ids } from '#/sandbox/world/ids';
import type { User, Users } from '#/sandbox/world/users';

const CARD_UNDER_REVIEW = 100;
const TOKEN_MINUTES = 10;
const MANY_CARDS = 22;

export const WITHDRAW_BANKS = [
  { Id: '1', Name: '中国工商银行', ArriveMinTime: 5, ArriveMaxTime: 30 },
  { Id: '2', Name: '招商银行', ArriveMinTime: 30, ArriveMaxTime: 120 },
  { Id: '3', Name: '中国建设银行', ArriveMinTime: 10, ArriveMaxTime: 60 },
  { Id: '12', Name: '支付宝', ArriveMinTime: 1, ArriveMaxTime: 15 },
  { Id: '4', Name: '中国农业银行', ArriveMinTime: 30, ArriveMaxTime: 90 },
  { Id: '5', Name: '交通银行', ArriveMinTime: 120, ArriveMaxTime: 1440 },
];

type NewCard = Pick<WithdrawCard, 'BankName' | 'CardNumber'> & Partial<WithdrawCard>;

/** The bank cards and Alipay accounts that users withdraw to. */
export function createWithdrawCards(clock: Clock, ids: Ids, users: Users) {
  const cards = new Map<User, WithdrawCard[]>();
  const tokens = new Map<string, { user: User; expiresAt: string }>();

  /** The user's own list: change it in place. */
  function of(user: User) {
    // An empty list is stored too, so that what a caller pushes onto it is kept.
    const own = cards.get(user) ?? [];
    cards.set(user, own);
    return own;
  }

  function add(user: User, details: NewCard) {
    // `details` is spread last and overrides these defaults. The remark spells out the same 0.5%,
    // 1 and 25 as the three fields after it, so change them together. A card that overrides the
    // rate needs its own remark, as the first Alipay seeds do with an empty one.
    const card: WithdrawCard = {
      Id: String(7000 + ids.next('withdrawCard')),
      Type: 1,
      IsDefault: 0,
      Img: pictures.bankLogo(details.BankName),
      CardState: USABLE_CARD_STATE,
      ArriveMinTime: 30,
      ArriveMaxTime: 120,
      Remark: '超出免费额度的部分按0.5%收取服务费，最低1元，最高25元。',
      WithdrawRate: 0.005,
      MinMoney: 1,
      MaxMoney: 25,
      ...details,
    };
    of(user).push(card);
    return card;
  }

  for (const user of ['buyer', 'seller', 'merchant'].map(users.named)) {
    add(user, {
      BankName: '支付宝',
      CardNumber: user.phone,
      Type: ALIPAY_CARD_TYPE,
      WithdrawRate: 0.01,
      Remark: '',
    });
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

  for (let index = 0; index < MANY_CARDS; index++) {
    // The last index, 21, gives 1207 + 7833 = 9040. The ending stays at four digits up to index
    // 23, so more than 24 cards would break the pattern.
    const CardNumber = `6222********${1207 + index * 373}`;
    add(users.named('barred'), { BankName: '中国工商银行', CardNumber, IsDefault: Number(index === 3) });
  }

  const find = (user: User, id: string | undefined) => of(user).find(({ Id }) => Id === id);

  function setDefault(user: User, chosen: WithdrawCard | undefined) {
    // Compares objects, not ids, so `chosen` must come from the user's own list. With `undefined`,
    // no card stays the default, which is what an empty list leads to in `keepDefault`.
    for (const card of of(user)) card.IsDefault = Number(card === chosen);
  }

  return {
    of,
    add,
    find,
    setDefault,

    /** A user who has cards has exactly one default. */
    keepDefault: (user: User) => setDefault(user, of(user).find(({ IsDefault }) => IsDefault) ?? of(user)[0]),
    // The card must be in this user's list. For a card that isn't, `indexOf` gives -1, and
    // `splice` would take out the last card instead.
    remove: (user: User, card: WithdrawCard) => void of(user).splice(of(user).indexOf(card), 1),

    issueToken(user: User) {
      const token = ids.hex('addCardToken');
      tokens.set(token, { user, expiresAt: clock.ahead(TOKEN_MINUTES, 'minute') });
      return token;
    },

    holdsToken(user: User, token = '') {
      // An unknown token gives `undefined` and so fails the user comparison. Checking doesn't use
      // a token up: it holds for its user until the 10 minutes have passed.
      const issued = tokens.get(token);
      return issued?.user === user && clock.now().isBefore(issued.expiresAt);
    },
  };
}
