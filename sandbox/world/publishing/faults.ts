/*
 * Decides whether goods may be published and answers with at most one refusal. obstacleTo sends
 * the request through faultIn, whose checks stop at the first fault, and then looks for a freeze
 * of the seller, which takes precedence. submit in publications.ts runs this for new goods and for
 * full edits, before it lists anything or asks for a deposit.
 */
import {
  type GoodAccountInfo,
  type GoodsPublishRequest,
  PaymentWay,
  PUBLISHING_FROZEN,
  type PublishShop,
} from '#/core/api/goods/publishing';
import type { WithdrawCard } from '#/core/api/newpay/withdrawCards';
import { refuse } from '#/sandbox/gateway/refusal';
import { gapIn } from '#/sandbox/world/publishing/filledForms';
import { holdsSensitiveWord } from '#/sandbox/world/publishing/sensitiveWords';
import type { User } from '#/sandbox/world/users';

function freezeOf({ frozen: { publishing } }: User) {
  const freeze = publishing && { Remark: publishing.reason, ExpirationTime: publishing.until };
  // Without a freeze the empty value passes through as it is. The ?? in obstacleTo moves on to the
  // fault only if that value is undefined or null.
  return freeze && refuse(JSON.stringify(freeze), PUBLISHING_FROZEN);
}

/**
 * Written as a negation so that NaN, from a price that is no number, counts as out of bounds too.
 * A MaxShopPrice of 0 means no upper limit.
 */
const isOutOfBounds = (price: number, { MinShopPrice, MaxShopPrice }: PublishShop) =>
  !(price > 0 && price >= (MinShopPrice ?? 0) && price <= (MaxShopPrice || Number.POSITIVE_INFINITY));

/** An account needs pictures by its seller, or by the platform. */
const lacksPictures = (account: GoodAccountInfo) =>
  account.PictureInfoList.length === 0 && !account.IsThirdScreenshot && !account.IsScreenshotAuthentication;

/** The first reason why the platform refuses the goods. */
function faultIn(request: GoodsPublishRequest, terms: PublishShop, cards: WithdrawCard[]) {
  const { TransactionOptionsInfo: options, ShopAttributeInfoList, GoodAccountInfo: account } = request;
  const count = Number(request.Count);
  if (holdsSensitiveWord(request.Title)) return '商品标题包含敏感词，请修改后重新发布';
  if (holdsSensitiveWord(account?.Description ?? '')) return '商品描述包含敏感词，请修改后重新发布';
  if (!request.Title) return '请填写商品标题';
  if (isOutOfBounds(Number(request.Price), terms)) return '商品价格超出允许范围';
  // With automatic delivery, the count is what lies in store, so it has no limits.
  const [fewest, most] = request.IsAutoSend ? [0, Number.POSITIVE_INFINITY] : [1, terms.MaxPublishCount ?? 1];
  // Without a MaxPublishCount only a count of 1 passes, unless delivery is automatic. NaN fails
  // both comparisons and is refused.
  if (!(count >= fewest && count <= most)) return '商品件数超出允许范围';
  if (
    ShopAttributeInfoList.length !== terms.GoodsAttributesList?.length ||
    ShopAttributeInfoList.some(({ ShopAttributeTypeValue }) => ShopAttributeTypeValue === '')
  )
    return '请完善商品信息';
  if (account && lacksPictures(account)) return '请上传商品图片';
  // An edit that names no permission gets the stored one from withKnownSecrets beforehand, so it
  // passes here without a new one.
  if (account?.IsThirdScreenshot && !request.ThirdAuthorizeId) return '请先授权平台截图';
  const gap = gapIn(request);
  if (gap) return gap;
  if (options.OutMoneyType === PaymentWay.BankCard && !cards.some(({ Id }) => Id === options.CardId))
    return '收款银行卡不存在，请重新选择';
  return undefined;
}

export function obstacleTo(
  request: GoodsPublishRequest,
  terms: PublishShop,
  user: User,
  cards: WithdrawCard[],
) {
  const fault = faultIn(request, terms, cards);
  return freezeOf(user) ?? (fault === undefined ? undefined : refuse(fault));
}
