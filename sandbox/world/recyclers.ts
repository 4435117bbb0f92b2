import { isAccountProperty } from '#/core/api/game/goodsTypes';
import { ChatGroupType } from '#/core/api/imservice/chatMessage';
import { OpenStatus } from '#/core/api/merchant/merchantInfo';
import { addressOf } from '#/sandbox/addresses';
import { pictures } from '#/sandbox/art/pictures';
import type { CatalogueGame } from '#/sandbox/world/catalogue/build';
import { ALL_GAMES, GAMES } from '#/sandbox/world/catalogue/games';
import { type Chats, memberOf } from '#/sandbox/world/chats/chats';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { RECYCLE_MERCHANT } from '#/sandbox/world/merchants/kinds';
import type { Merchants } from '#/sandbox/world/merchants/merchants';
import type { User, Users } from '#/sandbox/world/users';

const { flagship, oneLevel } = GAMES;

const hasAccounts = ({ goodsTypes }: CatalogueGame) =>
  goodsTypes.some(({ Property }) => isAccountProperty(Property));

export const RECYCLED_GAMES = ALL_GAMES.filter((game) => game.IsHot && hasAccounts(game));

/** All games but one, which has no merchant. */
const EVERY_GAME = RECYCLED_GAMES.filter((game) => game !== oneLevel).map(({ Id }) => Id);

const chatLink = (key: string) =>
  addressOf('m', `/#/im_chat?linkUrl=${encodeURIComponent(key)}&from=recycle`);

interface Shop {
  id: string;
  name: string;
  motto: string;
  gameIds: string[];
  /** The chat link that it has published. */
  link: string;
  /** The account that answers there. It opens and closes the shop in its merchant's centre. */
  owner?: string;
  isClosed?: boolean;
  /** Its chat link leads to a group in which the user may not write. */
  isSilent?: boolean;
}

const SHOPS: Shop[] = [
  {
    id: '2001',
    name: '百宝阁',
    motto: '十年老店，当面估价，验号后秒打款',
    gameIds: EVERY_GAME,
    link: chatLink('hs/2001='),
    owner: 'trader',
  },
  {
    id: '2002',
    name: '青云收号',
    motto: '高价回收满级号、收藏号',
    gameIds: EVERY_GAME,
    link: chatLink('hs/2002='),
    isClosed: true,
  },
  {
    id: '2003',
    name: '夜雨江湖工作室',
    motto: '只收精品号，价格好商量',
    gameIds: [flagship.Id],
    link: chatLink('hs/2003='),
    isSilent: true,
  },
  // The links of these are broken, each in a different way.
  { id: '2004', name: '极光数藏', motto: '端游手游都收，二十四小时在线', gameIds: [flagship.Id], link: '' },
  {
    id: '2005',
    name: '老周收号铺',
    motto: '多年信誉，诚信第一',
    gameIds: [flagship.Id],
    link: addressOf('m', '/#/im_chat'),
  },
  {
    id: '2006',
    name: '不二号行',
    motto: '一口价，不议价',
    gameIds: [flagship.Id],
    link: addressOf('m', '/#/im_chat?linkUrl='),
  },
  {
    id: '2007',
    name: '星辰回收站',
    motto: '闲置账号变现，当天到账',
    gameIds: [flagship.Id],
    link: chatLink('hs/2007='),
  },
];

/** The shops that the platform advertises to users who want to sell a whole account. */
export function createRecyclers(users: Users, merchants: Merchants, chats: Chats) {
  const foundClosed = new Set<Shop>();

  const recordOf = ({ owner }: Shop) =>
    owner ? merchants.held(users.named(owner), RECYCLE_MERCHANT) : undefined;
  const isOpen = (shop: Shop) =>
    shop.owner ? recordOf(shop)?.openStatus === OpenStatus.Open : !shop.isClosed;

  function groupOf(user: User, ownerId: string) {
    const known = chats.of(user.id, ChatBusiness.Direct).find((group) => memberOf(group, ownerId));
    if (known) return known;
    const parties = { buyerId: user.id, sellerId: ownerId };
    const group = chats.open(ChatBusiness.Direct, '', ChatGroupType.BuyerSeller, parties);
    merchants.greet(group, ownerId);
    return group;
  }

  return {
    /** The list lags: a closed shop stays on it until somebody has tried it. */
    listed: (gameId: string) =>
      SHOPS.filter((shop) => shop.gameIds.includes(gameId) && (isOpen(shop) || !foundClosed.has(shop))).map(
        (shop) => ({ ...shop, picture: recordOf(shop)?.logo ?? pictures.avatar(shop.name) }),
      ),

    visit(id: string) {
      const shop = SHOPS.find((each) => each.id === id);
      if (shop && !isOpen(shop)) foundClosed.add(shop);
      return shop && { isOpen: isOpen(shop), link: shop.link };
    },

    /** Finds or opens the one chat of the user and the shop behind a link's key. */
    follow(user: User, key: string) {
      const shop = SHOPS.find(({ link }) => link === chatLink(key));
      const owner = shop?.owner && users.named(shop.owner);
      if (shop?.isSilent) return { groupId: 'silent', mayWrite: false, name: shop.name };
      if (!shop || !owner || owner === user) return { groupId: '', mayWrite: true, name: shop?.name ?? '' };
      return { groupId: groupOf(user, owner.id).id, mayWrite: true, name: owner.nickname };
    },
  };
}
