import { certificateApi, MerchantCertStatus } from '#/core/api/merchant/certificate';
import { MerchantType } from '#/core/api/merchant/merchantInfo';
import { pressing, type Stop } from '#/e2e/tour/stop';
import { ACCOUNT_MERCHANT, EQUIPMENT_MERCHANT, TOP_UP_MERCHANT } from '#/sandbox/world/merchants/kinds';

const kinds = { route: 'MerchantApplication', params: undefined } as const;
const application = {
  route: 'ApplyMechant',
  account: 'buyer',
  params: { merchantType: MerchantType.Mall, name: '商城商家' },
} as const;
const exit = { route: 'MerchantExit', account: 'trader' } as const;

export const stops: Stop[] = [
  { ...kinds, account: 'trader', shows: '商家休息' },
  { ...kinds, account: 'seller', variant: 'in-review', shows: '审核失败' },
  {
    ...kinds,
    account: 'frozen',
    variant: 'refusal',
    steps: (app) =>
      app
        .button(/商城商家/)
        .first()
        .click(),
    shows: '联系客服',
  },

  { ...application, shows: '500.00元' },
  {
    ...application,
    account: 'seller',
    variant: 'waiting',
    params: { merchantType: ACCOUNT_MERCHANT },
    steps: pressing('撤销申请'),
  },
  {
    ...application,
    account: 'seller',
    variant: 'refused',
    params: { merchantType: TOP_UP_MERCHANT },
    shows: /店铺简介过于简单/,
  },
  {
    ...application,
    variant: 'approved',
    before: (app) => app.override(certificateApi.state, { data: { Status: MerchantCertStatus.Approved } }),
    shows: '100.00元',
  },

  { ...exit, params: { merchantTypes: TOP_UP_MERCHANT }, shows: '退出理由' },
  {
    ...exit,
    variant: 'refused',
    params: { merchantTypes: ACCOUNT_MERCHANT },
    shows: /您还有未处理的售后申请/,
  },
  {
    ...exit,
    variant: 'left',
    account: 'seller',
    params: { merchantTypes: EQUIPMENT_MERCHANT },
    shows: '商家退出成功！',
  },
];
