import { FormObjectType } from '#/core/api/form/codes';
import type { GeneralFormField } from '#/core/api/form/generalForm';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed } from '#/sandbox/world/catalogue/lookups';
import { FIELDS as F, type FieldSeed, optional } from '#/sandbox/world/forms/fields';

// Forms never change, so all worlds share them.

/** The game whose forms show every kind of row. Elsewhere forms are short. */
export const FULL_FORMS_GAME = GAMES.crossServer;

/** The game without a mall form, whose mall orders fall back to the buyer's form. */
export const NO_MALL_FORM_GAME = GAMES.oneLevel;

/** The `BuyFormType` of game coins that have their own form for the buyer. */
export const COIN_BUY_FORM_TYPE = 51;

/** The form that must be filled in before customer service delivers hot-sale mall offers. */
export const TRUSTEESHIP_FORM_TYPE = 61;

/** The ids of the value-added services that have a form. */
export const SERVICES_WITH_FORM = { full: 'service-escort', short: 'service-rebinding' };

/** The id of the seller's service whose form asks for more than a phone. */
export const INSPECTION_SERVICE = 'service-inspection';

interface FormSeed {
  type: number;
  /** When missing, the form is for every object or every goods type. */
  objectId?: string;
  typeId?: string;
  fields: FieldSeed[];
}

const EVERY_ROW = [
  F.role,
  F.roleRepeat,
  F.account,
  F.password,
  F.passwordRepeat,
  F.level,
  F.delivery,
  optional(F.hours),
  F.profession,
  F.antiFraud,
  F.route,
  F.confirmedRoute,
  F.interworking,
  F.screenshot,
  F.safetyCard,
  optional(F.email),
  optional(F.qq),
];

const COMPACT_ROWS = [F.account, F.password, F.profession, F.route, F.interworking, F.screenshot];

const inFullGame = (types: FormObjectType[], fields: FieldSeed[]) =>
  types.map((type) => ({ type, objectId: FULL_FORMS_GAME.Id, fields }));

const {
  Account,
  Buyer,
  Collection,
  Contact,
  Mall,
  Prize,
  Receipt,
  SellerAccount,
  SellerDelivery,
  SellerService,
  SellerTransfer,
  Shipment,
  Transfer,
} = FormObjectType;

const SELLER_ROWS = [
  F.account,
  F.password,
  F.passwordRepeat,
  optional(F.level),
  F.profession,
  F.antiFraud,
  F.route,
  F.interworking,
  F.screenshot,
  F.safetyCard,
];

/** `formOf` takes the first that fits, so the defaults come last. */
const SEEDS: FormSeed[] = [
  {
    type: Account,
    objectId: FULL_FORMS_GAME.Id,
    typeId: goodsTypeNamed(FULL_FORMS_GAME, GoodsTypeProperty.Account).Id,
    fields: [...COMPACT_ROWS, F.history, optional(F.level), F.safetyCard],
  },
  ...inFullGame([Buyer, SellerDelivery, Mall, Shipment], EVERY_ROW),
  ...inFullGame([Account, Collection], [...COMPACT_ROWS, optional(F.level), F.safetyCard]),
  ...inFullGame([SellerTransfer], [F.owner, F.interworking, optional(F.screenshot)]),
  ...inFullGame([Transfer], [F.mobile, ...COMPACT_ROWS]),
  ...inFullGame([Receipt], [F.role, ...COMPACT_ROWS]),
  { type: Buyer, objectId: GAMES.roomNumbers.Id, fields: [F.role, F.room] },
  { type: SellerDelivery, objectId: GAMES.roomNumbers.Id, fields: [F.role, F.room] },
  { type: Mall, objectId: NO_MALL_FORM_GAME.Id, fields: [] },
  {
    type: FormObjectType.ValueAddedService,
    typeId: SERVICES_WITH_FORM.full,
    fields: [F.level, F.profession, F.route, optional(F.interworking), F.screenshot],
  },
  { type: FormObjectType.ValueAddedService, typeId: SERVICES_WITH_FORM.short, fields: [F.mobile] },

  { type: Account, fields: [F.account, F.password, optional(F.level), F.spareAccount] },
  { type: Buyer, fields: [F.role, F.antiFraud, optional(F.qq)] },
  { type: SellerDelivery, fields: [F.role, F.antiFraud, F.remark] },
  { type: COIN_BUY_FORM_TYPE, fields: [F.role, F.roleRepeat, F.level] },
  { type: Transfer, fields: [F.mobile, optional(F.email)] },
  { type: SellerTransfer, fields: [F.owner, optional(F.email)] },
  { type: SellerService, typeId: INSPECTION_SERVICE, fields: [F.place, F.hours, optional(F.interworking)] },
  { type: SellerService, fields: [F.mobile] },
  { type: Collection, fields: [F.account, F.password, F.role] },
  { type: Contact, fields: [F.phone] },
  { type: Prize, fields: [F.receiver, F.account, F.profession, optional(F.screenshot)] },
  // No role here: the app itself asks for it.
  { type: Shipment, fields: [F.whereabouts, F.antiFraud] },
  { type: Receipt, fields: [F.role, F.place] },
  { type: Mall, fields: [F.role, optional(F.level)] },
  ...inFullGame([SellerAccount], SELLER_ROWS),
  { type: SellerAccount, fields: [F.shipperRole, F.antiFraud, optional(F.qq)] },
  {
    type: TRUSTEESHIP_FORM_TYPE,
    objectId: FULL_FORMS_GAME.Id,
    fields: [...COMPACT_ROWS, F.deliveryHours, optional(F.spareAccount), optional(F.remark)],
  },
  { type: TRUSTEESHIP_FORM_TYPE, fields: [F.account, F.password, F.shipperRole] },
];

const guidOf = (form: number, row: number) =>
  `f1e1d000-0000-4000-8000-${String(form * 1000 + row).padStart(12, '0')}`;

const FORMS = SEEDS.map((seed, form) => ({
  ...seed,
  fields: seed.fields.map((field, row): GeneralFormField => ({ ...field, FldGuid: guidOf(form, row) })),
}));

/** Presets look up forms by deal type. These two use the form of another. */
const SHARED_FORMS: Record<number, number> = { 3: 1, 4: 2 };

/** The fields of a form; none if there is no such form. */
export function formOf(objectType: number, objectId?: string, typeId?: string) {
  const type = SHARED_FORMS[objectType] ?? objectType;
  const form = FORMS.find(
    (each) =>
      each.type === type && (each.objectId ?? objectId) === objectId && (each.typeId ?? typeId) === typeId,
  );
  return form?.fields ?? [];
}

/** The field that a stored `FldId` belongs to. */
export const fieldOf = (FldId: string | undefined) =>
  FORMS.flatMap((form) => form.fields).find((field) => field.FldGuid === FldId);
