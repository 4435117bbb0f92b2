/*
 * Serves the fixed menus of the home page and the personal page. The entries are built once, when
 * the module loads, and a request only picks a list by its type.
 */
import { type MenuGroup, MenuType, menusApi } from '#/core/api/menu/menus';
import { addressOf } from '#/sandbox/addresses';
import { type Emblem, pictures } from '#/sandbox/art/pictures';
import type { Sign } from '#/sandbox/art/storefront';
import { serve } from '#/sandbox/gateway/handlers';

/**
 * The page may carry its own query: 'buy_index?fromType=1' gives the path
 * '/#/buy_index?fromType=1'.
 */
const entry = (Name: string, Icon: string, page: string) => ({
  Name,
  Icon,
  Url: addressOf('m', `/#/${page}`),
});
/**
 * The name is also passed to the icon, so renaming an entry changes what the picture is made from.
 */
const onHome = (name: string, emblem: Emblem, page: string) =>
  entry(name, pictures.menuIcon(name, emblem), page);
/**
 * The icon depends on the sign alone, so entries with the same sign, such as the two with 'card',
 * ask for the same picture.
 */
const onMine = (name: string, sign: Sign, page: string) => entry(name, pictures.sign(sign), page);

/**
 * The home menu is a flat list, while the personal menu nests its entries under Children. Some
 * pages, such as 'continue_fill' and 'gift_shop', stand in both menus under different names, so a
 * changed page path must be changed in both places.
 */
const MENUS: Record<MenuType, MenuGroup[]> = {
  [MenuType.Home]: [
    onHome('买游戏币', 'coins', 'buy_index?fromType=1'),
    onHome('账号回收', 'chest', 'account_recycle_index'),
    onHome('积分好礼', 'gift', 'gift_shop'),
    onHome('客服中心', 'headset', 'service_center'),
    onHome('首充续充', 'ticket', 'continue_fill'),
  ],
  [MenuType.Mine]: [
    {
      Name: '买家服务',
      Children: [
        onMine('我的收藏', 'star', 'my_collect'),
        onMine('收货角色', 'person', 'role_management'),
        onMine('我求降价的', 'tag', 'buyer_price_reduce'),
        onMine('购买记录', 'list', 'buyer_order'),
        onMine('买游戏币', 'bag', 'buy_index?fromType=1'),
        onMine('首充号续充', 'card', 'continue_fill'),
        onMine('兑换码', 'ticket', 'cdk_exchange'),
        onMine('中奖记录', 'cup', 'winning_record'),
      ],
    },
    {
      Name: '卖家工具',
      Children: [
        onMine('发布商品', 'card', 'sell_index'),
        onMine('商品管理', 'bag', 'seller_publish_goods'),
        onMine('出售记录', 'list', 'seller_order'),
        onMine('被求降价的', 'tag', 'seller_price_reduce'),
        onMine('快速发布', 'bolt', 'quick_pub_setting'),
        onMine('账号回收', 'cycle', 'account_recycle_index'),
        onMine('商家认证', 'shop', 'merchant_applylist'),
        onMine('手续费计算', 'calculator', 'fee_calculator'),
      ],
    },
    {
      Name: '更多服务',
      Children: [
        onMine('积分商城', 'gift', 'gift_shop'),
        onMine('积分记录', 'coin', 'points_record'),
        onMine('成长值', 'chart', 'growth_record'),
        onMine('推广赚钱', 'shield', 'promotion_registration'),
        onMine('公告中心', 'bell', 'notice_list'),
        onMine('帮助中心', 'help', 'help_center'),
        onMine('客服中心', 'chat', 'service_center'),
      ],
    },
  ],
};

export const menus = serve(menusApi, {
  // The cast checks nothing at run time, and a missing type gives an empty list.
  list: ({ type }) => MENUS[type as MenuType] ?? [],
});
