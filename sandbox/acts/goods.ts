import { act } from '#/sandbox/acts/act';
import { refuse } from '#/sandbox/gateway/refusal';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { product } from '#/sandbox/world/money';

const group = 'Goods';
const fields = { number: { label: 'Goods number', initial: GOODS.account } };

export const goodsActs = [
  act({
    name: 'edit-goods',
    group,
    label: 'The seller lowers the price',
    fields,
    run({ number }, { goods }) {
      const found = goods.get(number);
      if (!found || found.replacedBy) return refuse('There is no such goods item, or it has a newer number.');
      return goods.edit(found, { price: product(found.price, 0.9) }).number;
    },
  }),
  act({
    name: 'flood-shelf',
    group,
    label: `Sellers list 2,000 more accounts of ${GAMES.flagship.Name}`,
    fields: {},
    run(_fields, { goods }) {
      for (let count = 0; count < 2000; count++) goods.add({ game: GAMES.flagship, type: '账号' });
    },
  }),
  act({
    name: 'lock-goods-list',
    group,
    label: 'The goods list demands a captcha',
    fields: {},
    run: (_fields, { listLock }) => listLock.engage(),
  }),
  act({
    name: 'scan-account-code',
    group,
    label: "Scan the code that asks for an account's screenshots",
    run: (_input, { screenshotPermits }) => screenshotPermits.shownCode() ?? refuse('No code is shown.'),
  }),
  act({
    name: 'approve-goods',
    group,
    label: 'The platform approves it',
    fields,
    run({ number }, { goods }) {
      const found = goods.get(number);
      if (!found) return refuse('There is no such goods item.');
      return goods.review(found);
    },
  }),
  act({
    name: 'reject-goods',
    group,
    label: 'The platform rejects it',
    fields: { ...fields, reason: { label: 'Reason', initial: '商品截图不清晰，请重新上传。' } },
    run({ number, reason }, { goods }) {
      const found = goods.get(number);
      return found ? goods.review(found, reason) : refuse('There is no such goods item.');
    },
  }),
  act({
    name: 'withdraw-goods',
    group,
    label: 'The seller withdraws it',
    fields,
    run({ number }, { goods }) {
      const found = goods.get(number);
      return found ? goods.withdraw(found) : refuse('There is no such goods item.');
    },
  }),
];
