/*
 * Pictures the third step of publishing an account, where the terms of trade are set. The stops
 * open right there, with parameters that `laterStepsOf` derives from an account's choices, so
 * nobody has to walk through the earlier steps.
 */
import { OrderDealType } from '#/core/api/order/codes';
import { EDITED_ACCOUNT, laterStepsOf, NEW_ACCOUNT } from '#/e2e/support/accountPublishing';
import { pressing, type Stop } from '#/e2e/tour/stop';

const page = {
  route: 'PublishAccountThirdPage',
  account: 'seller',
  params: laterStepsOf(NEW_ACCOUNT.plain).third,
  shows: '交易安全险',
} as const;

/** For a hand-over in person: the deposit is forced, and the periods have names. */
const inPerson = laterStepsOf({ ...NEW_ACCOUNT.plain, dealType: OrderDealType.SellerDelivery }).third;

export const stops: Stop[] = [
  page,
  {
    ...page,
    variant: 'terms',
    params: inPerson,
    async steps(app) {
      await app.role('switch', '安全保障').click();
      await app.role('switch', '指定买家购买').click();
      await app.role('radio', '自定义').scrollIntoViewIfNeeded();
    },
    shows: '支付押金',
  },
  {
    ...page,
    variant: 'edit',
    params: laterStepsOf(EDITED_ACCOUNT.plain).third,
    // Brings the button into view but leaves it unpressed, so the picture shows the form itself.
    steps: (app) => app.button('方便交易时间').scrollIntoViewIfNeeded(),
  },
  { ...page, variant: 'validity', steps: pressing('选择其他有效天数>'), shows: '15天' },
];
