import type { Scenario, Stage, Visit } from '#/bench/stage';
import type { ResponseEnvelope } from '#/core/api/envelope';
import { FormObjectType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import { AttrType } from '#/core/forms/fieldTypes';
import { skipCallOffer } from '#/e2e/support/publishing';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { FIELDS } from '#/sandbox/world/forms/fields';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { publishTermsOf } from '#/sandbox/world/publishing/terms';
import { choiceOf } from '#/testing/publishing';

const FEW = 3;
const MANY = 30;
const WARM_UP = 'velmora123';
const TYPED = 'thequickbrownfoxjumpsoverit';
/** Each key gets a frame of its own. */
const KEY_GAP_MS = 80;

/** Opens a form with a text field for each label. */
type OpenForm = (visit: Visit, labels: string[]) => Promise<void>;

const isBuyersForm = ({ pathname, searchParams }: URL) =>
  pathname.endsWith(generalFormApi.get.path) &&
  searchParams.get('ObjectType') === `${FormObjectType.SellerDelivery}`;

const openOrder: OpenForm = async ({ app, page }, labels) => {
  const fields = labels.map((FldName) => ({ ...FIELDS.spareAccount, FldGuid: FldName, FldName }));
  const json: ResponseEnvelope = { StatusCode: 0, StatusData: { ResultCode: 0, ResultData: fields } };
  await page.route(isBuyersForm, (request) => request.fulfill({ json }));
  await app.open({ account: 'buyer' });
  await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.sellerEquipment, goodsVersion: 1 });
};

const openPublishForm: OpenForm = async ({ app }, labels) => {
  const { flagship } = GAMES;
  const choice = choiceOf(flagship, '剑啸九天', GoodsTypeProperty.Equipment, OrderDealType.ServiceDelivery);
  const terms = publishTermsOf(choice.lastId, choice.goodsTypeId, choice.dealType);
  const GoodsAttributesList = labels.map((TypeName, index) => ({
    TypeId: index + 1,
    TypeName,
    FormType: AttrType.Text,
  }));
  await app.override(publishingApi.publishShop, { data: { ...terms, GoodsAttributesList } });
  await skipCallOffer(app);
  await app.open({ account: 'seller' });
  await app.navigate('PublishGameEquipments', choice);
};

async function timeKeystroke(visit: Visit, openForm: OpenForm, fieldCount: number) {
  const { app, page, meters } = visit;
  const labels = Array.from({ length: fieldCount }, (_, index) => `资料${index + 1}`);
  await openForm(visit, labels);
  await app.field(`资料${fieldCount}`).waitFor();
  await app.settle();

  const field = app.field('资料2');
  await field.pressSequentially(WARM_UP, { delay: KEY_GAP_MS });
  const total = await meters.busyTime(() => page.keyboard.type(TYPED, { delay: KEY_GAP_MS }));
  if ((await field.inputValue()) !== WARM_UP + TYPED) throw new Error('The field lost keystrokes.');
  return total / TYPED.length;
}

async function compareKeystrokes({ inApp }: Stage, openForm: OpenForm) {
  const baseline = await inApp((visit) => timeKeystroke(visit, openForm, FEW));
  return { baseline, value: await inApp((visit) => timeKeystroke(visit, openForm, MANY)) };
}

export const orderForm: Scenario<'keystroke'> = {
  figures: ['keystroke'],
  runs: 5,
  run: async (stage) => ({ keystroke: await compareKeystrokes(stage, openOrder) }),
};

export const publishForm: Scenario<'publish'> = {
  figures: ['publish'],
  runs: 5,
  run: async (stage) => ({ publish: await compareKeystrokes(stage, openPublishForm) }),
};
