import { DepositRule, type EditShop, PaymentWay, type PublishShop } from '#/core/api/goods/publishing';
import type { WizardChoice } from '#/core/navigation/params/accountPublish';
import type { PublishDraft } from '#/core/publish/draft';
import { EDITED_ACCOUNT, laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { insurancePlansOf } from '#/sandbox/world/insurance';
import { complaintAbout, completeRequest, needsAuthorisation, tradeDraft } from './terms';

const { plain } = NEW_ACCOUNT;
const OFFERS = insurancePlansOf(plain.lastId).slice(0, 3);

/** The third step, with these terms in the configuration and those stored with the goods. */
function stepOf(choice: WizardChoice, shop: PublishShop = {}, stored: EditShop['TradeSeleteItems'] = {}) {
  const { info, params } = laterStepsOf(choice).third;
  const editShop = info.editShop && {
    ...info.editShop,
    TradeSeleteItems: { ...info.editShop.TradeSeleteItems, ...stored },
  };
  return { info: { ...info, publishShop: { ...info.publishShop, ...shop }, editShop }, params };
}

test('new goods are sent with the terms of the configuration', () => {
  const step = stepOf(
    { ...plain, groupId: 'G1' },
    { OverDay: 15, PaymentWay: PaymentWay.BankCard, LastDealTime: [8, 24] },
  );
  const request = completeRequest(step, { draft: tradeDraft(step), cards: [] });
  expect(request).toMatchObject({
    ...step.params,
    LastId: plain.lastId,
    GoodsType: plain.goodsTypeId,
    DealType: 3,
    GroupId: 'G1',
    ReturnUrl: 'veltrade://GoodsDetail?ShopNumber={goodsId}',
    InsuranceInfo: { InsuranceConfigId: '' },
  });
  expect(request.TransactionOptionsInfo).toEqual({
    OpenDepositCompensation: false,
    BuyPwd: '',
    OutMoneyType: PaymentWay.Platform,
    PriceReductionAllowed: true,
    SafeConfigId: '',
    ValidityDay: 15,
    ConvenientTradingTimeInfo: { StartTime: '08', EndTime: '24' },
  });
});

test('an edit starts with the stored terms, except where others are forced by now', () => {
  const periods = [24, 72].map((PassDay) => ({ ID: PassDay, PassDay }));
  const step = stepOf(
    EDITED_ACCOUNT.plain,
    {
      CashModel: { IsForceCash: DepositRule.Forced, CashMoney: 5 },
      SafeGurardConfig: { IsForce: true, GameSafeGuradConfig: periods },
      PaymentWay: PaymentWay.BankCard,
    },
    { IsCash: false, Insurance: '72', IsDesign: false, BuyPwd: 'left', PaymentWay: undefined, ValidDay: '7' },
  );
  expect(tradeDraft(step)).toMatchObject({
    isOpenDeposit: true,
    safeGuardIndex: 0,
    buyPassword: '',
    fundArrivalIndex: 1,
    validityDays: 7,
  });
});

test.each([
  ['13', '08', 3],
  ['0', '24', 0],
  ['08', '24', 1],
  ['10', '20', 4],
  ['08', '08', 4],
  ['13', '24', -1],
])('stored hours from %s to %s show as the option %i', (start, end, option) => {
  const step = stepOf(EDITED_ACCOUNT.plain, {}, { DealTimeMode: [start, end] });
  expect(tradeDraft(step).tradeHours).toEqual({ start, end, option });
});

test('an edit keeps its insurance until the offers have loaded', () => {
  const step = stepOf(EDITED_ACCOUNT.plain, {}, { InsureConfigId: 'bx-90' });
  const draft = tradeDraft(step);
  const insured = (insurance?: typeof OFFERS) =>
    completeRequest(step, { draft, cards: [], insurance }).InsuranceInfo.InsuranceConfigId;
  expect([insured(), insured(OFFERS), insured([])]).toEqual(['bx-90', 'bx-90', '']);
});

test.each<[string, Partial<PublishDraft>, string | undefined]>([
  ['no insurance', { selectedInsuranceId: null }, '请选择交易包赔服务'],
  [
    'an insurance for which the price has become too low',
    { selectedInsuranceId: 'bx-forever', price: '50.00' },
    '请选择交易包赔服务',
  ],
  ['no insurance, though none fits the price', { selectedInsuranceId: null, price: '6.00' }, undefined],
  ['a password of three', { assignBuyer: true, buyPassword: '123' }, '请输入购买密码，4-10位字符'],
  ['a password of eleven', { assignBuyer: true, buyPassword: '12345678901' }, '请输入购买密码，4-10位字符'],
  ['a password of ten', { assignBuyer: true, buyPassword: '1234567890' }, undefined],
  ['no consent', { agreed: false }, '请勾选同意用户服务协议'],
])('terms with %s are checked', (_terms, change, complaint) => {
  const draft = { ...tradeDraft(stepOf(plain)), selectedInsuranceId: 'bx-30', agreed: true, ...change };
  expect(complaintAbout(draft, OFFERS)).toBe(complaint);
});

test('goods that are stored without insurance may stay so, also after a look at the offers', () => {
  const step = stepOf(EDITED_ACCOUNT.plain, {}, { InsureConfigId: '' });
  const draft = { ...tradeDraft(step), selectedInsuranceId: null, agreed: true };
  expect(complaintAbout(draft, OFFERS, step.info.editShop)).toBeUndefined();
  const insured = stepOf(EDITED_ACCOUNT.plain, {}, { InsureConfigId: 'bx-90' });
  expect(complaintAbout(draft, OFFERS, insured.info.editShop)).toBe('请选择交易包赔服务');
});

test('goods that cost nothing need no insurance', () => {
  const draft = { ...tradeDraft(stepOf(plain)), price: '0.00', agreed: true };
  const forEveryPrice = OFFERS.map((offer) => ({ ...offer, LowestAmount: 0 }));
  expect(complaintAbout(draft, forEveryPrice)).toBeUndefined();
});

test.each([
  ['a login by the platform', NEW_ACCOUNT.checkedOnPage, true, true],
  ['a scan on the first step', NEW_ACCOUNT.scanned, true, false],
  ['pictures of the seller', NEW_ACCOUNT.checkedOnPage, false, false],
])('whether screenshots by %s need a permission', (_way, choice, IsThirdScreenshot, isAsked) => {
  expect(needsAuthorisation(laterStepsOf(choice, { IsThirdScreenshot }).third)).toBe(isAsked);
});
