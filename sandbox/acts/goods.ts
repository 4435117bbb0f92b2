/*
 * Plays the seller and the platform towards goods: price cuts, reviews, withdrawal, a flooded
 * shelf and a locked list. Most acts share `goodsField`, which turns a number into the goods item
 * before `run` sees it, so `run` never meets an unknown number.
 */
import { act, type Field } from '#/sandbox/acts/act';
import { refuse } from '#/sandbox/gateway/refusal';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { product } from '#/sandbox/world/money';

const group = 'Goods';

export const goodsField = {
  label: 'Goods number',
  initial: GOODS.account,
  find: (number, { goods }) => goods.get(number) ?? refuse('There is no such goods item.'),
} satisfies Field;

const fields = { number: goodsField };

export const goodsActs = [
  act({
    name: 'edit-goods',
    group,
    label: 'The seller lowers the price',
    fields,
    // Only the latest item in a chain of replacements may be edited. The price drops to nine
    // tenths, so 200 becomes 180, and the act returns the number of the item that `edit` hands
    // back.
    run: ({ number: found }, { goods }) =>
      found.replacedBy
        ? refuse('That goods item has a newer number.')
        : goods.edit(found, { price: product(found.price, 0.9) }).number,
  }),
  act({
    name: 'flood-shelf',
    group,
    label: `Sellers list 2,000 more accounts of ${GAMES.flagship.Name}`,
    fields: {},
    run(_fields, { goods }) {
      // Every run adds another 2,000 items, and no act here removes them again.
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
    // Approving and rejecting share `review`: a call without a reason approves, and `reject-goods`
    // passes one.
    run: ({ number: found }, { goods }) => goods.review(found),
  }),
  act({
    name: 'reject-goods',
    group,
    label: 'The platform rejects it',
    fields: { ...fields, reason: { label: 'Reason', initial: '商品截图不清晰，请重新上传。' } },
    run: ({ number: found, reason }, { goods }) => goods.review(found, reason),
  }),
  act({
    name: 'withdraw-goods',
    group,
    label: 'The seller withdraws it',
    fields,
    run: ({ number: found }, { goods }) => goods.withdraw(found),
  }),
];
