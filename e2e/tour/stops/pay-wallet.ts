/*
 * Lists the tour's stops for the wallet: balances and records, withdrawals, and managing or adding
 * bank cards. Most stops use the shared buyer account and name another one where the state depends
 * on different funds or cards. Steps used for withdrawing and for choosing a card type are kept in
 * helpers, so that a stop can build on them.
 */
import type { App } from '#/e2e/support/app';
import { pressing, type Stop } from '#/e2e/tour/stop';

const account = 'buyer';
/**
 * Spread into the three stops on this page, which then differ in how far their steps go.
 */
const addCard = { route: 'AddBankCard', account, params: { token: 'unchecked' } } as const;

/**
 * The amount has to be in the field before the button is pressed, as the request is made from it.
 */
async function askToWithdraw(app: App) {
  await app.field('提现金额').fill('600');
  await app.button('确定提现').click();
}

/**
 * Switches the form to a bank card; the stop that opens the bank list calls this first, because
 * the bank row belongs to that choice.
 */
async function chooseBankCard(app: App) {
  await app.role('radio', '银行卡').click();
}

/**
 * The withdrawal result below is fed by hand, so its figures must agree: 600.00 less a fee of 2.50
 * leaves 597.50.
 */
export const stops: Stop[] = [
  { route: 'MyWallet', account, shows: '860.50' },
  { route: 'MyWallet', account: 'merchant', variant: 'large-sums', shows: '资产总额' },

  {
    route: 'BalanceRecord',
    account,
    steps: pressing('失败'),
    shows: '收款账户信息有误，款项未扣除',
  },
  { route: 'BalanceRecord', account: 'newcomer', variant: 'empty', shows: '什么都没找到呢～' },
  { route: 'DiamondRecord', account: 'merchant', shows: '钻石收入' },
  {
    route: 'DiamondRecord',
    account: 'merchant',
    variant: 'large-sums',
    async steps(app) {
      // Sets the purse to a total, while the record shows a change: 1019999 and the expected
      // +999999.00 fit a balance of 20000 beforehand. If the merchant's seeded diamonds change,
      // this amount has to follow.
      await app.act('set-funds', { account: 'merchant', purse: 'diamonds', amount: 1_019_999 });
      await app.tab('钻石收入').click();
    },
    shows: '+999999.00',
  },
  { route: 'FreezeMoneyList', account, shows: '货款延迟7天到账' },
  { route: 'IntegralRecord', account, shows: '剩余1280' },
  {
    route: 'GrowthRecord',
    account,
    steps: (app) => app.tab('扣除成长值').click(),
    shows: '扣除成长值',
  },

  { route: 'CashWithdrawal', account, steps: (app) => app.field('提现金额').fill('600'), shows: '尾号3308' },
  {
    route: 'CashWithdrawal',
    account: 'merchant',
    variant: 'cards',
    steps: pressing(/^提现至/),
    shows: '选择银行卡',
  },
  { route: 'CashWithdrawal', account: 'seller', variant: 'code', steps: askToWithdraw, shows: '获取验证码' },
  { route: 'CashWithdrawal', account: 'newcomer', variant: 'no-card', shows: '立即设置' },
  {
    route: 'CashWithdrawalResult',
    account,
    params: {
      datas: [
        { name: '提现金额', value: '600.00元' },
        { name: '服务费', value: '2.50元' },
        { name: '实际到账金额', value: '597.50元' },
        { name: '预计到账时间', value: '2026-05-06 17:08:09' },
        { name: '到账银行', value: '招商银行' },
      ],
    },
    shows: '您的提现申请已提交！',
  },

  { route: 'BankCardManage', account, shows: '添加银行卡' },
  {
    route: 'BankCardManage',
    account,
    variant: 'actions',
    steps: pressing(/^支付宝/),
    shows: '设为默认',
  },
  {
    route: 'BankCardManage',
    account,
    variant: 'quick-pay',
    steps: (app) => app.tab('快捷支付银行卡').click(),
    shows: '广发银行',
  },
  { route: 'BindCardChooseWay', account, shows: '手机验证码' },
  { route: 'BindCardIdentityVerify', account, params: { verifyWay: 'ByPhone', content: '138****0001' } },
  {
    route: 'BindCardIdentityVerify',
    account,
    variant: 'password',
    params: { verifyWay: 'ByPayPwd', content: '' },
  },
  { ...addCard, shows: '确认账号' },
  { ...addCard, variant: 'bank-card', steps: chooseBankCard, shows: '《用户授权协议》' },
  {
    ...addCard,
    variant: 'banks',
    async steps(app) {
      await chooseBankCard(app);
      await app.button(/^开户行/).click();
    },
    shows: '2小时-24小时到账',
  },
];
