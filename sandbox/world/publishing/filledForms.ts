/*
 * Picks the form that belongs to each part of a publish request and checks that its required
 * fields are filled. gapIn goes through the account, contact, transfer and service forms in turn
 * and returns the message for the first gap, or undefined. inferRequest in stored.ts builds its
 * answers from accountFormFor too, so inferred requests have the fields that are checked here.
 */
import { FormObjectType as Form } from '#/core/api/form/codes';
import type { FormValue, GeneralFormField } from '#/core/api/form/generalForm';
import type { GoodsPublishRequest } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import { gameOf, goodsTypesOf } from '#/sandbox/world/catalogue/lookups';
import { formOf } from '#/sandbox/world/forms/forms';
import { SELLER_SERVICES } from '#/sandbox/world/publishing/accountTerms';

type Kind = Pick<GoodsPublishRequest, 'LastId' | 'GoodsType' | 'DealType'>;

const formFor = (type: Form, { LastId, GoodsType }: Kind) =>
  formOf(type, gameOf(LastId)?.Id, goodsTypesOf(GoodsType)[0]?.Id);

/** The form about the game account that holds the goods. */
export const accountFormFor = (kind: Kind) =>
  formFor(
    [OrderDealType.SellerDelivery, OrderDealType.Mall].includes(kind.DealType)
      ? Form.SellerAccount
      : Form.Account,
    kind,
  );

/**
 * Values are matched by field id, so their order does not matter and surplus ones are ignored. A
 * required field fails if its value is absent or empty.
 */
const isFilled = (fields: GeneralFormField[], values: FormValue[]) =>
  fields.every(
    ({ FldGuid, IsRequired }) => !IsRequired || values.find(({ FldId }) => FldId === FldGuid)?.FldValue,
  );

/** The message for the first of the goods' forms that is incomplete. */
export function gapIn(request: GoodsPublishRequest) {
  const { TransferFormInfo: transfer, ServiceList: services = [] } = request.GoodAccountInfo ?? {};
  if (!isFilled(accountFormFor(request), request.GeneraltFormInfo.FormInfo)) return '请完善账号信息';
  if (!isFilled(formOf(Form.Contact), request.ContactFormInfo)) return '请填写联系电话';
  // Checked only if a transfer form was sent. An empty list counts as sent, so its required fields
  // are then missing.
  if (transfer && !isFilled(formFor(Form.SellerTransfer, request), transfer)) return '请完善过户信息';
  // A service must be on offer and enabled before its form is looked at. Without services the
  // check passes.
  const areServicesGood = services.every(
    ({ ServiceId, ServiceForm }) =>
      SELLER_SERVICES.some(({ Id, IsEnable }) => Id === ServiceId && IsEnable) &&
      isFilled(formOf(Form.SellerService, gameOf(request.LastId)?.Id, ServiceId), ServiceForm),
  );
  return areServicesGood ? undefined : '请完善增值服务信息';
}
