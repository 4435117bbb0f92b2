// A seller lists goods and pays the deposit for them.
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import { paying, type Step } from '#/e2e/soak/flows/step';
import type { App } from '#/e2e/support/app';
import { inDialog } from '#/e2e/support/dialogs';
import { press } from '#/e2e/support/ordering';
import { addPictures, fillInEquipment, skipCallOffer } from '#/e2e/support/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { choiceOf } from '#/testing/publishing';

const EQUIPMENT = choiceOf(
  GAMES.flagship,
  '剑啸九天',
  GoodsTypeProperty.Equipment,
  OrderDealType.ServiceDelivery,
);

/**
 * Serves as the goal of one step and as the answer that the next step chooses.
 */
const answerInDialog = (app: App) => app.role('radio', '拒绝，并向平台客服核实');

/**
 * The offer of phone calls has to be closed before the form can be used.
 */
async function fillIn(app: App) {
  await app.settle();
  if (await inDialog(app, '不接受电话通知').isVisible()) await inDialog(app, '不接受电话通知').click();
  // A title means that the form was filled in by an earlier try. Going on would press the deposit
  // switch again and turn it off.
  if ((await app.field('商品标题').inputValue()) !== '') return;
  await fillInEquipment(app);
  await app.button('更多选项').last().click();
  await press(app, '押金赔付', 'switch');
}

/** The button that publishes: in the dialog with the question or a warning, and otherwise the form's own. */
const publishButton = (app: App) =>
  app
    .role('dialog')
    .getByRole('button', { name: /^(确定|重新发布)$/ })
    .or(app.button(/^支付押金/))
    .last();

/**
 * Turning on the deposit in `fillIn` is what the later steps build on: they press 支付押金 and end at
 * the cashier, where `paying` takes over.
 */
export const PUBLICATION: Step[] = [
  {
    name: 'open the publish form',
    async shortcut(app) {
      await app.open({ account: 'merchant' });
      await skipCallOffer(app);
    },
    press: { move: (app) => app.navigate('PublishGameEquipments', EQUIPMENT) },
    goal: (app) => app.field('您的联系电话'),
  },
  {
    name: 'add a picture of the goods',
    prepare: fillIn,
    press: { move: (app) => addPictures(app, 1) },
    // The name counts from one, so this is the single picture that the press adds.
    goal: (app) => app.button('删除第1张商品图片'),
  },
  {
    name: 'choose to publish',
    press: { control: (app) => app.button(/^支付押金/) },
    goal: answerInDialog,
  },
  {
    name: 'publish',
    // The question is not there on every try: after a lost answer a warning with 重新发布 may show
    // instead, and then there is nothing to choose.
    async prepare(app) {
      if (await answerInDialog(app).isVisible()) await answerInDialog(app).click();
    },
    press: { control: publishButton },
    goal: (app) => app.role('radio', '钻石支付'),
    action: publishingApi.add,
    startsOver: publishButton,
    correction: { change: (app) => app.button('增加件数').click(), due: '10.00' },
  },
  ...paying('pay the deposit', {
    // The goods themselves, as the list of published goods shows them. The detour opens that list
    // directly when the deposit is paid but the way there has failed.
    goal: (app) => app.text(/\+15 霜华长剑/).first(),
    detour: (app) => app.navigate('GoodsPublishListController', {}),
  }),
];
