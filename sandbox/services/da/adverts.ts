/*
 * Serves adverts from a fixed table keyed by advert type. Helpers draw each banner at the size of
 * its slot and encode its link as JSON text in `ExendInfo`. The table is built when the module
 * loads; the pop-up alone also depends on the state of the world.
 */
import { type AdvertRow, AdvertType, advertsApi } from '#/core/api/da/adverts';
import { addressOf } from '#/sandbox/addresses';
import { pictures } from '#/sandbox/art/pictures';
import { serve } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { GAMES } from '#/sandbox/world/catalogue/games';

const page = (name: string) => addressOf('m', `/#/${name}`);

// The service writes a link in two ways.
const asList = (link: string) => JSON.stringify([{ Content: '' }, { Content: link }]);
/**
 * Here the link sits under `link.value`, while `asList` puts it in the second element, after one
 * with empty `Content`. A reader of `ExendInfo` has to handle both shapes.
 */
const asForm = (link: string) => JSON.stringify({ link: { FormType: '3', value: link } });

/**
 * The size is fixed in the first call and the texts in the second, so `slide`, `tile` and `poster`
 * each stand for one slot. Without a third text `ExendInfo` is empty and the advert has no link.
 */
const advert =
  (width: number, height: number) =>
  (headline: string, subline: string, ExendInfo = '') => ({
    ImgUrl: pictures.banner(headline, headline, subline, { width, height }),
    ExendInfo,
  });
const slide = advert(796, 200);
const tile = advert(350, 141);
const poster = advert(622, 780);

/**
 * The `Record` type demands an entry for every `AdvertType`, even an empty one such as `Launch`.
 * Activities differ in shape: their tiles are nested in `AdInfosModels`.
 */
const ADVERTS: Record<AdvertType, AdvertRow[]> = {
  [AdvertType.Launch]: [],
  [AdvertType.HomeBackground]: [{ ImgUrl: pictures.backdrop }],
  [AdvertType.HomeTopBar]: [{ ImgUrl: pictures.masthead }],
  [AdvertType.HomePopUp]: [poster('积分狂欢节', '签到攒积分 好礼免费兑', asList(page('gift_shop')))],
  [AdvertType.HomeBanner]: [
    slide('苍穹剑歌新赛季', '极品账号 低至五折', asList(page(`goods_list?id=${GAMES.flagship.Id}`))),
    slide('积分商城上新', '红包钻石 免费兑换', asForm(page('gift_shop'))),
    slide('星渊幻想周年庆', '首充续充 折上再折', asList(page(`goods_list?id=${GAMES.mobileFlagship.Id}`))),
    slide('账号永久包赔', '找回即赔 买得安心', asForm(page('help_center'))),
    slide('邀请好友一起赚', '首单成交 即得奖励', asList(page('promotion_registration'))),
    slide('谨防站外交易', '客服不会索要验证码'),
    slide('商家入驻招募', '流量扶持 极速结算', asList(page('merchant_applylist'))),
  ],
  [AdvertType.HomeActivities]: [
    {
      AdInfosModels: [
        tile('高价回收', '闲置账号秒变现', asList(page('account_recycle_index'))),
        tile('金币专区', '比例高 发货快', asForm(page('buy_index?fromType=1'))),
        tile('礼包兑换', '输入兑换码领取', asList(page('cdk_exchange'))),
      ],
    },
    { AdInfosModels: [] },
  ],
};

export const adverts = serve(advertsApi, {
  // The cast checks nothing at run time, so the fallback to an empty list covers unknown types.
  byType: ({ advertType }) => ADVERTS[advertType as AdvertType] ?? [],

  top({ advertType, top }, { world }) {
    if (advertType === AdvertType.HomePopUp && !world.storefront.hasPopUpAdvert) return [];
    // The fallback for `top` is 1, so a request without it gets the first advert.
    return ADVERTS[advertType as AdvertType]?.slice(0, toNumber(top, 1)) ?? [];
  },
});
