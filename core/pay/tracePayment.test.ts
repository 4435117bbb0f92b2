import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { SentPaymentsKey, SignedInUserKey } from '#/core/constants/storageKeys';
import { isCharged, notePayer, noteSent, payersOf, recallSent } from '#/core/pay/sentPayments';
import { hasResult, isWithPayer, sentToBuy, traceBusiness, tracePayment } from '#/core/pay/tracePayment';
import { storage } from '#/core/platform/storage';
import { makeRoomFor } from '#/core/session/takeOver';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';

async function stage() {
  await sandbox.signIn('buyer');
  const staged = await sandbox.act('stage-payment', { account: 'buyer', amount: '100' });
  return staged as { payOrderId: string; orderId: string };
}

const bankSays = (PayStatus: CardPayStatus) =>
  sandbox.override(quickPayApi.payResult, { data: { PayStatus } });

test('a payer that has the money is heard, whatever a bank or another payer still owes an answer', async () => {
  const { payOrderId, orderId } = await stage();
  noteSent(payOrderId, { payers: ['first', 'second'], cardCharge: 'card', isCharged: true });
  noteSent('another for it', { cardCharge: 'card', state: { State: '等待支付', BizOrderId: orderId } });
  sandbox.override(payResultApi.askPayer, { drop: true, times: 1 });
  sandbox.override(payResultApi.askPayer, { data: { State: PAID, BizOrderId: orderId } });
  bankSays(CardPayStatus.InProgress);
  expect(await tracePayment(payOrderId)).toMatchObject({ payOrderId, state: { data: { State: PAID } } });
});

test('a payer is still asked after the app was ended behind its page, until it has the money', async () => {
  const { payOrderId, orderId } = await stage();
  const since = Date.now() - 3600_000;
  const kept = [payOrderId, { since, payers: ['first'] }];
  await storage.setJson(SentPaymentsKey, [
    ['given up', { since: since - 24 * 3600_000, payers: ['x'] }],
    kept,
  ]);
  notePayer('another', 'second');
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([kept, ['another', { payers: ['second'] }]]);
  sandbox.override(payResultApi.askPayer, { data: { State: PAID, BizOrderId: orderId } });
  expect(await traceBusiness([orderId])).toMatchObject({ payOrderId, state: { data: { State: PAID } } });
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([['another', {}]]);
});

test("another tab's payments are heard of, and kept beside the own", async () => {
  const { orderId } = await stage();
  const unpaid = (BizOrderId: string) => ({ State: '等待支付', BizOrderId });
  const theirs = ['theirs', { since: Date.now(), payers: ['first'], state: unpaid(orderId) }];
  noteSent('own', { payers: ['second'], state: unpaid('another order') });
  await settle();
  const own = (await storage.getJson<unknown[]>(SentPaymentsKey)) ?? [];
  await storage.setJson(SentPaymentsKey, [theirs, ...own]);
  notePayer('own', 'third');
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([
    theirs,
    ['own', { payers: ['second', 'third'] }],
  ]);

  sandbox.override(payResultApi.state, { data: { State: PAID, BizOrderId: orderId } });
  expect(await traceBusiness([orderId])).toMatchObject({ payOrderId: 'theirs' });
});

test('a payer who opens while the notes are being read is kept', async () => {
  await sandbox.signIn('buyer');
  notePayer('own', 'first');
  await settle();
  const recalled = recallSent();
  notePayer('own', 'second');
  await recalled;
  expect(payersOf('own')).toEqual(['first', 'second']);
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([['own', { payers: ['first', 'second'] }]]);
});

test('another user hears nothing of it, though it was looked for before they logged in', async () => {
  await storage.set(SignedInUserKey, 'the last user');
  await storage.setJson(SentPaymentsKey, [['theirs', { since: Date.now(), payers: ['first'], buys: 'it' }]]);
  await recallSent();
  await makeRoomFor('buyer');
  await sandbox.signIn('buyer');
  expect(await sentToBuy('it')).toEqual([]);
});

test('a press that waits for a silent payer does not go on for another user', async () => {
  jest.useFakeTimers();
  const { payOrderId, orderId } = await stage();
  await storage.set(SignedInUserKey, 'buyer');
  notePayer(payOrderId, 'first');
  sandbox.override(payResultApi.askPayer, { delayMs: 60_000 });
  const goOn = jest.fn();
  void traceBusiness([orderId]).then(goOn);
  await passTime(1000);
  expect(sandbox.calls(payResultApi.askPayer)).toHaveLength(1);
  await makeRoomFor('seller');
  await passTime(10_000);
  expect(goOn).not.toHaveBeenCalled();
});

test('a card that was declined after the user had left the cashier is no payment', async () => {
  const { payOrderId, orderId } = await stage();
  noteSent(payOrderId, { cardCharge: 'card', isCharged: true });
  bankSays(CardPayStatus.Failed);
  expect(await traceBusiness([orderId])).toBeUndefined();
  expect(isCharged(payOrderId)).toBe(false);
});

test('a charge of another order about which nobody answers is not taken for a payment of this one', async () => {
  const { payOrderId, orderId } = await stage();
  noteSent(payOrderId, { isCharged: true });
  sandbox.override(payResultApi.state, { drop: true });
  const trace = await traceBusiness([`${orderId}0`]);
  expect(trace && hasResult(trace)).toBe(false);
});

test('what is added to an order is with no payer because the order itself was', async () => {
  const { payOrderId, orderId } = await stage();
  const state = { State: '等待支付', BizOrderId: orderId };
  notePayer(payOrderId, 'first');
  noteSent(payOrderId, { state });
  noteSent('insurance', { isAddition: true, state });
  expect(isWithPayer('insurance')).toBe(false);
  notePayer('insurance', 'second');
  expect(isWithPayer('insurance')).toBe(true);
});
