import AsyncStorage from '@react-native-async-storage/async-storage';
import { PAID, payResultApi } from '#/core/api/newpay/payResult';
import { CardPayStatus, quickPayApi } from '#/core/api/newpay/quickPay';
import { SentPaymentsKey, SignedInUserKey } from '#/core/constants/storageKeys';
import {
  loadStoredPayments,
  openPayOrders,
  paymentOf,
  recordCharge,
  recordPayment,
  recordProvider,
  sentPayOrders,
} from '#/core/pay/paymentRecords';
import { askPaymentState, askPaymentsFor } from '#/core/pay/paymentState';
import { storage } from '#/core/platform/storage';
import { endOtherSession } from '#/core/session/takeOver';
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

test('a payment counts as soon as one provider has the money, even if others have not answered', async () => {
  const { payOrderId, orderId } = await stage();
  recordPayment(payOrderId, { providers: ['first', 'second'] });
  recordCharge(payOrderId, 'card');
  recordPayment('another for it', { charges: ['card'], businessId: orderId });
  sandbox.override(payResultApi.askProvider, { drop: true, times: 1 });
  sandbox.override(payResultApi.askProvider, { data: { State: PAID, BizOrderId: orderId } });
  bankSays(CardPayStatus.InProgress);
  expect(await askPaymentState(payOrderId)).toMatchObject({ payOrderId, state: 'paid' });
});

test.each([
  ['are still being taken after three minutes, which a session may take to renew', [], 180_000, 'deciding'],
  ['are not taken any more after four', [], 240_000, 'unpaid'],
  ['that were accepted are being taken for longer', ['accepted'], 240_000, 'deciding'],
])('own funds %s', async (_, providers, age, state) => {
  const { payOrderId } = await stage();
  recordPayment(payOrderId, { charges: [''], providers, since: Date.now() - age });
  expect(await askPaymentState(payOrderId)).toMatchObject({ state });
});

test('a provider is still asked after a restart of the app, until it has the money', async () => {
  const { payOrderId, orderId } = await stage();
  const since = Date.now() - 3600_000;
  // As earlier versions of the app have stored it.
  const kept = [payOrderId, { since, payers: ['first'] }];
  await storage.setJson(SentPaymentsKey, [
    ['given up', { since: since - 24 * 3600_000, providers: ['x'] }],
    kept,
  ]);
  recordProvider('another');
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([
    [payOrderId, { since, providers: ['first'] }],
    ['another', { providers: [''] }],
  ]);
  sandbox.override(payResultApi.askProvider, { data: { State: PAID, BizOrderId: orderId } });
  expect(await askPaymentsFor([orderId])).toMatchObject({ payOrderId, state: 'paid' });
  recordPayment(payOrderId, { isShown: true });
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([['another', {}]]);
});

test("the payments of another tab are read, and stored beside this tab's", async () => {
  const { orderId } = await stage();
  const theirs = ['theirs', { since: Date.now(), providers: ['first'], businessId: orderId }];
  recordPayment('own', { providers: ['second'], businessId: 'another order' });
  await settle();
  const own = (await storage.getJson<unknown[]>(SentPaymentsKey)) ?? [];
  await storage.setJson(SentPaymentsKey, [theirs, ...own]);
  recordProvider('own', 'third');
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([
    theirs,
    ['own', { providers: ['second', 'third'] }],
  ]);

  sandbox.override(payResultApi.state, { data: { State: PAID, BizOrderId: orderId } });
  expect(await askPaymentsFor([orderId])).toMatchObject({ payOrderId: 'theirs' });
});

test('a provider that is opened while the stored payments are being read is kept', async () => {
  await sandbox.signIn('buyer');
  recordProvider('own', 'first');
  await settle();
  const loaded = loadStoredPayments();
  recordProvider('own', 'second');
  await loaded;
  expect(paymentOf('own').providers).toEqual(['first', 'second']);
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toMatchObject([['own', { providers: ['first', 'second'] }]]);
});

test('a payment that could not be stored is not replaced by the stored one', async () => {
  await sandbox.signIn('buyer');
  recordPayment('own', { since: Date.now() - 1000, providers: ['first'] });
  await settle();
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The disk is full'));
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('The disk is full'));
  recordProvider('own', 'second');
  recordCharge('own', 'card');
  await settle();
  await loadStoredPayments();
  expect(paymentOf('own')).toMatchObject({ providers: ['first', 'second'], charges: ['card'] });
});

test('a payment from own funds that was refused in another tab counts as unpaid', async () => {
  const { payOrderId } = await stage();
  const theirs = { since: Date.now(), providers: ['first'], charges: [''] };
  await storage.setJson(SentPaymentsKey, [[payOrderId, theirs]]);
  await loadStoredPayments();
  await storage.setJson(SentPaymentsKey, [[payOrderId, { ...theirs, charges: [] }]]);
  expect(await askPaymentState(payOrderId)).toMatchObject({ state: 'unpaid' });
});

test('another user does not see payments that were read before they logged in', async () => {
  await storage.set(SignedInUserKey, 'the last user');
  await storage.setJson(SentPaymentsKey, [
    ['theirs', { since: Date.now(), providers: ['first'], buys: 'it' }],
  ]);
  await loadStoredPayments();
  await endOtherSession('buyer');
  await sandbox.signIn('buyer');
  await loadStoredPayments();
  expect(openPayOrders('it')).toEqual([]);
});

test('another user does not see payments that were added to after the session had ended', async () => {
  await sandbox.signIn('buyer');
  await storage.set(SignedInUserKey, 'buyer');
  recordPayment('before', { buys: 'it', choice: 'a password' });
  await endSession();
  recordPayment('after', { buys: 'it' });
  await endOtherSession('seller');
  await sandbox.signIn('seller');
  await loadStoredPayments();
  expect(openPayOrders('it')).toEqual([]);
  expect(paymentOf('before').choice).toBeUndefined();
});

test('another user does not see a first payment that was recorded after the session had ended', async () => {
  await sandbox.signIn('buyer');
  await storage.set(SignedInUserKey, 'buyer');
  await endSession();
  recordProvider('late');
  await endOtherSession('seller');
  await sandbox.signIn('seller');
  await loadStoredPayments();
  expect(sentPayOrders()).toEqual([]);
});

test('another user does not see a payment that is being stored while they log in', async () => {
  await sandbox.signIn('buyer');
  await storage.set(SignedInUserKey, 'buyer');
  const read = jest.mocked(AsyncStorage.getItem).getMockImplementation();
  jest.mocked(AsyncStorage.getItem).mockImplementation(async (key) => {
    if (key === SentPaymentsKey) await settle();
    return read?.(key) ?? null;
  });
  recordProvider('late');
  await endOtherSession('seller');
  jest.mocked(AsyncStorage.getItem).mockImplementation(read);
  await settle();
  expect(await storage.getJson(SentPaymentsKey)).toBeNull();
});

test('a payment from own funds counts as unanswered if its result page showed no result', async () => {
  const { payOrderId } = await stage();
  recordCharge(payOrderId);
  recordPayment(payOrderId, { isShown: true });
  expect(await askPaymentState(payOrderId)).toMatchObject({ state: 'unknown' });
});

test('a pay order counts as unanswered if the session has ended', async () => {
  const { payOrderId } = await stage();
  sandbox.world.sessions.closeAll(sandbox.world.users.named('buyer'));
  expect(await askPaymentState(payOrderId)).toMatchObject({ state: 'unknown' });
});

test('a press that waits for a provider without an answer does not go on for another user', async () => {
  jest.useFakeTimers();
  const { payOrderId, orderId } = await stage();
  await storage.set(SignedInUserKey, 'buyer');
  recordProvider(payOrderId, 'first');
  sandbox.override(payResultApi.askProvider, { delayMs: 60_000 });
  const goOn = jest.fn();
  void askPaymentsFor([orderId]).then(goOn);
  await passTime(1000);
  expect(sandbox.calls(payResultApi.askProvider)).toHaveLength(1);
  await endOtherSession('seller');
  await passTime(10_000);
  expect(goOn).not.toHaveBeenCalled();
});

test('an answer that a pay order is unpaid still tells which order it is for', async () => {
  const { payOrderId, orderId } = await stage();
  recordProvider(payOrderId, 'first');
  sandbox.override(payResultApi.state, { data: { State: '等待支付' } });
  sandbox.override(payResultApi.askProvider, { data: { State: '等待支付', BizOrderId: orderId } });
  expect(await askPaymentState(payOrderId)).toMatchObject({ state: 'unpaid' });
  expect(paymentOf(payOrderId).businessId).toBe(orderId);
});

test('a payment whose order is not known has paid for none', async () => {
  const { payOrderId, orderId } = await stage();
  recordCharge(payOrderId, 'card');
  sandbox.override(payResultApi.state, { data: { State: PAID } });
  expect(await askPaymentsFor([orderId])).toBeUndefined();
});

test('a card that was declined after the user had left the cashier is no payment', async () => {
  const { payOrderId, orderId } = await stage();
  recordCharge(payOrderId, 'card');
  bankSays(CardPayStatus.Failed);
  expect(await askPaymentsFor([orderId])).toMatchObject({ state: 'unpaid', mayBePaid: false });
});

test('an unanswered charge is not taken for a payment of another order', async () => {
  const { payOrderId, orderId } = await stage();
  recordCharge(payOrderId);
  sandbox.override(payResultApi.state, { drop: true });
  expect(await askPaymentsFor([`${orderId}0`])).toMatchObject({ state: 'unknown' });
});

test('a provider that was opened for an order does not count for an addition to it', async () => {
  const [order, insurance] = [await stage(), await stage()];
  recordProvider(order.payOrderId, 'first');
  recordPayment(insurance.payOrderId, { isAddition: true });
  expect(await askPaymentState(insurance.payOrderId)).toMatchObject({ mayBePaid: false });
  recordProvider(insurance.payOrderId, 'second');
  expect(await askPaymentState(insurance.payOrderId)).toMatchObject({ mayBePaid: true });
});

test('a bank that is still deciding counts as unanswered once its result page was seen', async () => {
  const { payOrderId } = await stage();
  recordCharge(payOrderId, 'card');
  bankSays(CardPayStatus.InProgress);
  expect(await askPaymentState(payOrderId)).toMatchObject({ state: 'deciding' });
  recordPayment(payOrderId, { isShown: true });
  expect(await askPaymentState(payOrderId)).toMatchObject({ state: 'unknown', mayBePaid: true });
});

test('a clock that is corrected while a provider has the money makes nobody pay twice', async () => {
  jest.useFakeTimers();
  const { payOrderId, orderId } = await stage();
  recordProvider(payOrderId, 'first');
  await settle();
  jest.setSystemTime(Date.now() + 48 * 3600_000);
  sandbox.override(payResultApi.askProvider, { data: { State: PAID, BizOrderId: orderId } });
  expect(await askPaymentsFor([orderId])).toMatchObject({ payOrderId, state: 'paid' });
});

test('a pay order that the service refuses is closed, unless a provider was opened for it', async () => {
  const { payOrderId } = await stage();
  sandbox.override(payResultApi.state, { code: 1, message: '支付单不存在' });
  expect(await askPaymentState(payOrderId)).toMatchObject({ state: 'closed' });
  recordProvider(payOrderId, 'first');
  expect(await askPaymentState(payOrderId)).toMatchObject({ state: 'unknown' });
});
