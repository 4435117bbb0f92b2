import type { Scenario, Visit } from '#/bench/stage';
import type { ResponseEnvelope } from '#/core/api/envelope';
import { FormObjectType } from '#/core/api/form/codes';
import { generalFormApi } from '#/core/api/form/generalForm';
import { FIELDS } from '#/sandbox/world/forms/fields';
import { GOODS } from '#/sandbox/world/goods/seeds';

const WARM_UP = 'velmora123';
const TYPED = 'thequickbrownfoxjumpsoverit';
/** Each key gets a frame of its own. */
const KEY_GAP_MS = 80;

const isBuyersForm = ({ pathname, searchParams }: URL) =>
  pathname.endsWith(generalFormApi.get.path) &&
  searchParams.get('ObjectType') === `${FormObjectType.SellerDelivery}`;

async function timeKeystroke({ app, page, meters }: Visit, fieldCount: number) {
  const fields = Array.from({ length: fieldCount }, (_, index) => ({
    ...FIELDS.spareAccount,
    FldGuid: `field-${index + 1}`,
    FldName: `资料${index + 1}`,
  }));
  const json: ResponseEnvelope = { StatusCode: 0, StatusData: { ResultCode: 0, ResultData: fields } };
  await page.route(isBuyersForm, (request) => request.fulfill({ json }));
  await app.open({ account: 'buyer' });
  await app.navigate('OrdinaryOrderSure', { shopNumber: GOODS.sellerEquipment, goodsVersion: 1 });
  await app.field(`资料${fieldCount}`).waitFor();
  await app.settle();

  const field = app.field('资料2');
  await field.pressSequentially(WARM_UP, { delay: KEY_GAP_MS });
  const total = await meters.busyTime(() => page.keyboard.type(TYPED, { delay: KEY_GAP_MS }));
  if ((await field.inputValue()) !== WARM_UP + TYPED) throw new Error('The field lost keystrokes.');
  return total / TYPED.length;
}

export const form: Scenario<'keystroke'> = {
  figures: ['keystroke'],
  runs: 5,
  async run({ inApp }) {
    const baseline = await inApp((visit) => timeKeystroke(visit, 3));
    return { keystroke: { baseline, value: await inApp((visit) => timeKeystroke(visit, 30)) } };
  },
};
