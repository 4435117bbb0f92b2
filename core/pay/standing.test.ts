import AsyncStorage from '@react-native-async-storage/async-storage';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { SentPaymentsKey, SignedInUserKey } from '#/core/constants/storageKeys';
import {
  note,
  noteCharge,
  notePayer,
  openPayOrders,
  paymentOf,
  recall,
  sentPayOrders,
} from '#/core/pay/ledger';
import { ask, askAbout } from '#/core/pay/standing';
import { storage } from '#/core/platform/storage';
import { makeRoomFor } from '#/core/session/takeOver';
import { endSession } from '#/core/session/tokens';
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
  note(payOrderId, { payers: ['first', 'second'] });
  noteCharge(payOrderId, 'card');
  note('another for it', { charges: ['card'], businessId: orderId });
  sandbox.override(payResultApi.askPayer, { drop: true, times: 1 });
  sandbox.override(payResultApi.askPayer, { data: { State: PAID, BizOrderId: orderId } });
  bankSays(CardPayStatus.InProgress);
  expect(await ask(payOrderId)).toMatchObject({ payOrderId, standing: 'paid' });
});

test.each([
  ['whose answer the app has missed are not taken', [], 'unpaid'],
  ['that were accepted are being taken', ['accepted'], 'deciding'],
])('a minute later, own funds %s', async (_, payers, standing) => {
  const { payOrderId } = await stage();
  note(payOrderId, { charges: [''], payers, since: Date.now() - 61_000 });
  expect(await ask(payOrderId)).toMatchObject({ standing });
});

test('a payer is still asked after the app was ended behind its page, until it has the money', async () => {
  const { payOrderId, orderId } = await stage();
  const since = Date.now() - 3600_000;
  const kept = [payOrderId, { since, payers: ['first'] }];
  await storage.setJson(SentPaymentsKey, [
    ['given up', { since: since - 24 * 3600_000, payers: ['x'] }],
    kept,
  ]);
  notePayer('another');
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([kept, ['another', { payers: [''] }]]);
  sandbox.override(payResultApi.askPayer, { data: { State: PAID, BizOrderId: orderId } });
  expect(await askAbout([orderId])).toMatchObject({ payOrderId, standing: 'paid' });
  note(payOrderId, { isShown: true });
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([['another', {}]]);
});

test("another tab's payments are heard of, and kept beside the own", async () => {
  const { orderId } = await stage();
  const theirs = ['theirs', { since: Date.now(), payers: ['first'], businessId: orderId }];
  note('own', { payers: ['second'], businessId: 'another order' });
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
  expect(await askAbout([orderId])).toMatchObject({ payOrderId: 'theirs' });
});

test('a payer who opens while the notes are being read is kept', async () => {
  await sandbox.signIn('buyer');
  notePayer('own', 'first');
  await settle();
  const recalled = recall();
  notePayer('own', 'second');
  await recalled;
  expect(paymentOf('own').payers).toEqual(['first', 'second']);
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([['own', { payers: ['first', 'second'] }]]);
});

test('what could not be stored is not forgotten for what could', async () => {
  await sandbox.signIn('buyer');
  note('own', { since: Date.now() - 1000, payers: ['first'] });
  await settle();
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The disk is full'));
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The disk is full'));
  notePayer('own', 'second');
  noteCharge('own', 'card');
  await settle();
  await recall();
  expect(paymentOf('own')).toMatchObject({ payers: ['first', 'second'], charges: ['card'] });
});

test('own funds that were refused in another tab are not on their way', async () => {
  const { payOrderId } = await stage();
  const theirs = { since: Date.now(), payers: ['first'], charges: [''] };
  await storage.setJson(SentPaymentsKey, [[payOrderId, theirs]]);
  await recall();
  await storage.setJson(SentPaymentsKey, [[payOrderId, { ...theirs, charges: [] }]]);
  expect(await ask(payOrderId)).toMatchObject({ standing: 'unpaid' });
});

test('another user hears nothing of it, though it was looked for before they logged in', async () => {
  await storage.set(SignedInUserKey, 'the last user');
  await storage.setJson(SentPaymentsKey, [['theirs', { since: Date.now(), payers: ['first'], buys: 'it' }]]);
  await recall();
  await makeRoomFor('buyer');
  await sandbox.signIn('buyer');
  await recall();
  expect(openPayOrders('it')).toEqual([]);
});

test('another user finds nothing of what was noted after the session had ended either', async () => {
  await sandbox.signIn('buyer');
  await storage.set(SignedInUserKey, 'buyer');
  note('before', { buys: 'it', choice: 'a password' });
  await endSession();
  note('after', { buys: 'it' });
  await makeRoomFor('seller');
  await sandbox.signIn('seller');
  await recall();
  expect(openPayOrders('it')).toEqual([]);
  expect(paymentOf('before').choice).toBeUndefined();
});

test('nor of the first that was noted after it had', async () => {
  await sandbox.signIn('buyer');
  await storage.set(SignedInUserKey, 'buyer');
  await endSession();
  notePayer('late');
  await makeRoomFor('seller');
  await sandbox.signIn('seller');
  await recall();
  expect(sentPayOrders()).toEqual([]);
});

test('nor of what is being stored while they log in', async () => {
  await sandbox.signIn('buyer');
  await storage.set(SignedInUserKey, 'buyer');
  const read = jest.mocked(AsyncStorage.getItem).getMockImplementation();
  jest.mocked(AsyncStorage.getItem).mockImplementation(async (key) => {
    if (key === SentPaymentsKey) await settle();
    return read?.(key) ?? null;
  });
  notePayer('late');
  await makeRoomFor('seller');
  jest.mocked(AsyncStorage.getItem).mockImplementation(read);
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toBeNull();
});

test('own funds that are on their way after their result page was seen are not taken again unasked', async () => {
  const { payOrderId } = await stage();
  noteCharge(payOrderId);
  note(payOrderId, { isShown: true });
  expect(await ask(payOrderId)).toMatchObject({ standing: 'silent' });
});

test('a session that has ended says nothing of a pay order', async () => {
  const { payOrderId } = await stage();
  sandbox.world.sessions.closeAll(sandbox.world.users.named('buyer'));
  expect(await ask(payOrderId)).toMatchObject({ standing: 'silent' });
});

test('a press that waits for a silent payer does not go on for another user', async () => {
  jest.useFakeTimers();
  const { payOrderId, orderId } = await stage();
  await storage.set(SignedInUserKey, 'buyer');
  notePayer(payOrderId, 'first');
  sandbox.override(payResultApi.askPayer, { delayMs: 60_000 });
  const goOn = jest.fn();
  void askAbout([orderId]).then(goOn);
  await passTime(1000);
  expect(sandbox.calls(payResultApi.askPayer)).toHaveLength(1);
  await makeRoomFor('seller');
  await passTime(10_000);
  expect(goOn).not.toHaveBeenCalled();
});

test('the first answer that names an order says what is paid for, though all say that it is unpaid', async () => {
  const { payOrderId, orderId } = await stage();
  notePayer(payOrderId, 'first');
  sandbox.override(payResultApi.state, { data: { State: '等待支付' } });
  sandbox.override(payResultApi.askPayer, { data: { State: '等待支付', BizOrderId: orderId } });
  expect(await ask(payOrderId)).toMatchObject({ standing: 'unpaid' });
  expect(paymentOf(payOrderId).businessId).toBe(orderId);
});

test('a payment for which nobody names an order has not paid for any', async () => {
  const { payOrderId, orderId } = await stage();
  noteCharge(payOrderId, 'card');
  sandbox.override(payResultApi.state, { data: { State: PAID } });
  expect(await askAbout([orderId])).toBeUndefined();
});

test('a card that was declined after the user had left the cashier is no payment', async () => {
  const { payOrderId, orderId } = await stage();
  noteCharge(payOrderId, 'card');
  bankSays(CardPayStatus.Failed);
  expect(await askAbout([orderId])).toMatchObject({ standing: 'unpaid', isWithPayer: false });
});

test('a charge of another order about which nobody answers is not taken for a payment of this one', async () => {
  const { payOrderId, orderId } = await stage();
  noteCharge(payOrderId);
  sandbox.override(payResultApi.state, { drop: true });
  expect(await askAbout([`${orderId}0`])).toMatchObject({ standing: 'silent' });
});

test('what is added to an order is with no payer because the order itself was', async () => {
  const [order, insurance] = [await stage(), await stage()];
  notePayer(order.payOrderId, 'first');
  note(insurance.payOrderId, { isAddition: true });
  expect(await ask(insurance.payOrderId)).toMatchObject({ isWithPayer: false });
  notePayer(insurance.payOrderId, 'second');
  expect(await ask(insurance.payOrderId)).toMatchObject({ isWithPayer: true });
});

test('a bank that goes on deciding after its result page was seen has nothing more to say', async () => {
  const { payOrderId } = await stage();
  noteCharge(payOrderId, 'card');
  bankSays(CardPayStatus.InProgress);
  expect(await ask(payOrderId)).toMatchObject({ standing: 'deciding' });
  note(payOrderId, { isShown: true });
  expect(await ask(payOrderId)).toMatchObject({ standing: 'silent', isWithPayer: true });
});

test('a clock that is corrected while a payer has the money makes nobody pay twice', async () => {
  jest.useFakeTimers();
  const { payOrderId, orderId } = await stage();
  notePayer(payOrderId, 'first');
  await settle();
  jest.setSystemTime(Date.now() + 48 * 3600_000);
  sandbox.override(payResultApi.askPayer, { data: { State: PAID, BizOrderId: orderId } });
  expect(await askAbout([orderId])).toMatchObject({ payOrderId, standing: 'paid' });
});

test('a pay order that the service refuses is closed, unless it was sent off', async () => {
  const { payOrderId } = await stage();
  sandbox.override(payResultApi.state, { code: 1, message: '支付单不存在' });
  expect(await ask(payOrderId)).toMatchObject({ standing: 'closed' });
  notePayer(payOrderId, 'first');
  expect(await ask(payOrderId)).toMatchObject({ standing: 'silent' });
});
