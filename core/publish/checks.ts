import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import type { PublishShop } from '#/core/api/goods/publishing';
import { checkFormDatasCompleted, checkFormDataValidity } from '#/core/forms/checks';
import { type FormRecord, findMalformed, findMissing } from '#/core/forms/records';
import type { FieldCheckResult } from '#/core/forms/values';
import type { PublishRouteParams } from '#/core/navigation/params/publish';
import type { PublishDraft, PublishKind } from '#/core/publish/draft';
import { isPositive } from '#/core/publish/priceRules';
import { PHONE_ROW, ROW_OF, Section } from '#/core/publish/rows';
import { CommonUtils } from '#/core/validation/emptiness';

/** Above this deal type, sellers can name the buyer and take offers below the price. */
const LAST_PLAIN_DEAL_TYPE = 3;

export const takesBuyerOptions = (dealType: number) => dealType > LAST_PLAIN_DEAL_TYPE;

/** Whether sellers can take offers below the price. For accounts, they can at `LAST_PLAIN_DEAL_TYPE` itself, too. */
export const takesLowerOffers = (kind: PublishKind, dealType: number) =>
  takesBuyerOptions(dealType) || (kind === 'accounts' && dealType === LAST_PLAIN_DEAL_TYPE);

interface Checked {
  kind: PublishKind;
  params: Pick<PublishRouteParams, 'dealType' | 'goodsTypeProperty'>;
  shop: PublishShop;
  draft: PublishDraft;
  account: readonly FormRecord[];
}

/** The amounts that each kind of goods must state, in the order of their rows. */
const REQUIRED = {
  coins: ['quantity', 'price', 'count'],
  equipments: ['goodsTitle', 'price', 'count'],
  accounts: ['goodsTitle', 'price'],
} as const;

function missingAmounts({ kind, params, draft }: Checked): FieldCheckResult[] {
  const found = REQUIRED[kind]
    // A count of 0 is valid, since goods that are delivered automatically may have run out. A price of 0 is not valid.
    .filter((name) => CommonUtils.isEmpty(draft[name]) || (name === 'price' && !isPositive(draft.price)))
    .map((name) => ({ ...ROW_OF[name], error: '请填写' }));
  const needsPictures =
    kind === 'accounts' ||
    (kind === 'equipments' && params.goodsTypeProperty === GoodsTypeProperty.Equipment);
  const lacksPictures = needsPictures && draft.uploadedImgs.length === 0;
  return lacksPictures ? [...found, { ...ROW_OF.uploadedImgs, error: '请上传' }] : found;
}

/** The rows that still have to be filled in, from the top. */
export const findIncomplete = (form: Checked) => [
  ...checkFormDatasCompleted(
    form.draft.attrValues,
    form.shop.GoodsAttributesList ?? [],
    'AttrForm',
    Section.Goods,
  ),
  ...missingAmounts(form),
  ...findMissing(form.account, 'publish', Section.Account),
];

/** The rows whose value is not valid, from the top. */
export function findFaulty({ draft, account, params }: Checked, isPhoneRight: boolean): FieldCheckResult[] {
  const lacksPassword = takesBuyerOptions(params.dealType) && draft.assignBuyer && !draft.buyPassword;
  return [
    ...checkFormDataValidity(draft.attrValues, 'AttrForm', Section.Goods),
    ...findMalformed(account, Section.Account),
    ...(isPhoneRight ? [] : [{ ...PHONE_ROW, error: '格式错误' }]),
    ...(lacksPassword ? [{ ...ROW_OF.buyPassword, error: '请填写' }] : []),
  ];
}
