/*
 * Chooses the HTML or plain text shown on a screen from the info type and the game. `promptOf`
 * tries an empty answer first, then a long text, then the short one in `PROMPTS`. The long texts
 * are built once, when the module loads.
 */
import { promptsApi } from '#/core/api/cms/prompts';
import { addressOf } from '#/sandbox/addresses';
import { pictures } from '#/sandbox/art/pictures';
import { serve } from '#/sandbox/gateway/handlers';
import { toText } from '#/sandbox/gateway/params';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { gameOf } from '#/sandbox/world/catalogue/lookups';
import { FULL_FORMS_GAME } from '#/sandbox/world/forms/forms';

/** By info type, which names the screen that asks. */
const PROMPTS: Record<string, string> = {
  5: '<p>请如实填写商品信息，描述中不要留下联系方式，以免审核不通过。</p>',
  7: '<p>请核对区服与收货信息。平台客服不会索要支付密码，谨防站外交易。</p>',
  9: '<p>收到商品并核对无误后再确认收货，确认后货款将转给卖家。</p>',
  11: '<p>商城商品由认证商家发货，付款后请保持角色在线。</p>',
  14: '本商品由平台担保交易，确认收货前货款由平台托管。',
  23: '<p>请全程在平台内沟通，收到商品后再确认收货。</p>',
  24: '<p>请在订单显示已付款后发货，不要相信付款截图。</p>',
};

const BEFORE_BUYING = '7';

/**
 * Cutting `https:` off the picture's address leaves one that starts with `//`, so the page that
 * shows it supplies the protocol.
 */
const LONG_PROMPT = `<p>下单前请仔细阅读，</p><p><b style="color:#ff3636">平台客服不会在游戏内向您索回商品。</b></p>
<ol><li>请核对区服与角色名，填错造成的损失无法追回。</li><li>付款后请保持角色在线，并留意订单消息。</li></ol>
<img src="${pictures.banner('prompt', '安全交易', '全程平台担保').replace(/^https:/, '')}" width="100%">
<p>详见<a href="${addressOf('www', '/agreement/safety')}">《交易安全规范》</a></p>`;

const BEFORE_PUBLISHING = '5';

const LONG_SELLER_PROMPT = `<p>发布前请确认商品与描述一致。</p><p>同一件商品请勿重复发布，售出后请及时下架。</p>
<img src="${pictures.banner('seller prompt', '诚信经营', '好评越多越靠前').replace(/^https:/, '')}" width="100%">
<p>详见<a href="${addressOf('www', '/agreement/safety')}">《交易安全规范》</a></p>`;

/** `FULL_FORMS_GAME` has long prompts, and one game has none for sellers. */
function promptOf(infoType: string, game: CatalogueGame | undefined) {
  // This has to come first: otherwise type 5 would fall through to the short text in `PROMPTS` and
  // the game would not get its empty prompt.
  if (infoType === BEFORE_PUBLISHING && game === GAMES.unitPriceSorted) return '';
  // The lookup gives undefined for types other than 7 and 5, so type 9 gets its short text even
  // for `FULL_FORMS_GAME`. A type missing from `PROMPTS` ends as an empty string.
  const long = { [BEFORE_BUYING]: LONG_PROMPT, [BEFORE_PUBLISHING]: LONG_SELLER_PROMPT }[infoType];
  return (game === FULL_FORMS_GAME && long) || (PROMPTS[infoType] ?? '');
}

export const prompts = serve(promptsApi, {
  get: (query) => ({
    Prompt: promptOf(toText(query, 'infoType'), gameOf(toText(query, 'lastId'))),
  }),
});
