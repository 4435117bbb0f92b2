import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { type GoodsPublishRequest, WECHAT_PLATFORM } from '#/core/api/goods/publishing';
import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { offeredForSale } from '#/core/insurance/premium';
import type { AccountStepRequest, WizardInfo, WizardParams } from '#/core/navigation/params/accountPublish';
import { editedDraft, isDepositForced, newDraft, type PublishDraft } from '#/core/publish/draft';
import { goodsTypeOf } from '#/core/publish/goodsTypeOf';
import { PAID_DEPOSIT_URL, tradeOptions } from '#/core/publish/request';
import { isSafeGuardForced, startSafeGuard } from '#/core/publish/safeGuard';
import type { TradeHours } from '#/core/publish/tradeHours';
import { isFilled } from '#/core/validation/emptiness';

type Step = WizardParams<AccountStepRequest>;

/** Highlights no option for 13 to 24 o'clock, not even "自定义", since both hours occur in named periods. */
const withShownOption = (hours: TradeHours) =>
  Number(hours.start) === 13 && Number(hours.end) === 24 ? { ...hours, option: NOT_CHOSEN } : hours;

function freshTerms({ publishShop: shop, editShop: stored }: WizardInfo): PublishDraft {
  const fresh = newDraft(shop, 'equipments');
  if (!stored) return fresh;

  const { PaymentWay, IsDesign, BuyPwd, ValidDay } = stored.TradeSeleteItems ?? {};
  const edited = editedDraft(shop, stored);
  return {
    ...edited,
    // A forced period starts with the first option, not with the stored one.
    ...(isSafeGuardForced(shop) && startSafeGuard(shop)),
    fundArrivalIndex: PaymentWay === undefined ? fresh.fundArrivalIndex : edited.fundArrivalIndex,
    isOpenDeposit: edited.isOpenDeposit || isDepositForced(shop),
    buyPassword: (IsDesign && BuyPwd) || '',
    validityDays: isFilled(ValidDay) ? Number(ValidDay) : fresh.validityDays,
  };
}

function startTerms(info: WizardInfo): PublishDraft {
  const terms = freshTerms(info);
  return { ...terms, tradeHours: withShownOption(terms.tradeHours) };
}

/** The draft that the step opens with: its terms, and the price and count from the earlier steps. */
export function tradeDraft({ info, params }: Step, terms = startTerms(info)): PublishDraft {
  return {
    ...terms,
    price: params.Price,
    count: Number(params.Count),
  };
}

const MIN_PASSWORD = 4;
const MAX_PASSWORD = 10;

export const NOT_INSURED = '请选择交易包赔服务';

/** Why the goods cannot be published, as shown to the seller. */
export function complaintAbout(
  draft: PublishDraft,
  insurance: readonly InsuranceConfig[],
  stored?: WizardInfo['editShop'],
) {
  const { selectedInsuranceId, assignBuyer, buyPassword, agreed } = draft;
  const offers = offeredForSale(insurance, draft.price);
  const mayStayWithout = stored && !stored.TradeSeleteItems?.InsureConfigId;
  // The price may have changed since an insurance was chosen. Its row drops an unfit choice only once it is displayed.
  const hasChosen =
    (mayStayWithout && !selectedInsuranceId) ||
    offers.some(({ ConfigurationId }) => ConfigurationId === selectedInsuranceId);
  if (offers.length > 0 && !hasChosen) return NOT_INSURED;

  const { length } = isFilled(buyPassword) ? buyPassword : '';
  if (assignBuyer && (length < MIN_PASSWORD || length > MAX_PASSWORD)) return '请输入购买密码，4-10位字符';
  return agreed ? undefined : '请勾选同意用户服务协议';
}

/** Whether the platform must log in for its screenshots. WeChat users have authorised them in the first step. */
export const needsAuthorisation = ({ info, params }: Step) =>
  info.publishShop.ThirdGamePlatform !== WECHAT_PLATFORM &&
  params.GoodAccountInfo?.IsThirdScreenshot === true &&
  info.editShop?.TradeSeleteItems?.IsThirdScreenshot !== true;

interface Terms {
  draft: PublishDraft;
  cards: readonly WithdrawCard[];
  /** Missing until the insurance offers have loaded. An edit sent before that keeps its insurance. */
  insurance?: readonly InsuranceConfig[] | null;
  authorizeId?: string;
}

/** The request of the earlier steps, with the terms of this one. */
export function completeRequest({ info, params }: Step, terms: Terms): GoodsPublishRequest {
  const { publishShop: shop, editShop: stored, groupId } = info;
  const { draft, cards, insurance, authorizeId } = terms;
  const chosen = draft.selectedInsuranceId ?? '';
  const offers = insurance && offeredForSale(insurance, draft.price);
  const isOffered = !offers || offers.some(({ ConfigurationId }) => ConfigurationId === chosen);
  return {
    ...params,
    LastId: info.lastId,
    GoodsType: goodsTypeOf(info),
    DealType: Number(info.dealType),
    TransactionOptionsInfo: tradeOptions({ draft, shop, stored, cards }),
    InsuranceInfo: { InsuranceConfigId: isOffered ? chosen : '' },
    ReturnUrl: PAID_DEPOSIT_URL,
    ...(authorizeId && { ThirdAuthorizeId: authorizeId }),
    ...(stored ? { ShopNo: stored.GoodsNo, RowVer: stored.RowVer } : groupId && { GroupId: groupId }),
  };
}
