import { OrderDealType } from '#/core/api/order/codes';
import { EDITED_ACCOUNT, laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { pressing, type Stop } from '#/e2e/tour/stop';

const page = {
  route: 'PublishAccountThirdPage',
  account: 'seller',
  params: laterStepsOf(NEW_ACCOUNT.plain).third,
  shows: '交易安全险',
} as const;

export const stops: Stop[] = [
  page,
  {
    ...page,
    variant: 'deposit',
    params: laterStepsOf({ ...NEW_ACCOUNT.plain, dealType: OrderDealType.SellerDelivery }).third,
    steps: (app) => app.role('switch', '指定买家购买').click(),
    shows: '支付押金',
  },
  { ...page, variant: 'edit', params: laterStepsOf(EDITED_ACCOUNT.plain).third },
  { ...page, variant: 'validity', steps: pressing('选择其他有效天数>'), shows: '15天' },
];
