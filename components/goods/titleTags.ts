import { GoodsDealType, GoodsSecurityCode } from '#/core/api/goods/codes';
import { GAME_WITH_NAMED_GROUPS, type ListedGoods } from '#/core/goods/interworking';
import { hasGuarantee, hasMerchantCover, isCoins } from '#/core/goods/shopSummary';

const blanks = (ems: number, spaces = 0) => '\u2003'.repeat(ems) + ' '.repeat(spaces);

/** The tags from left to right. `run` is blank text at the start of a title, which leaves room for the tag. */
export const TITLE_TAGS = {
  deal3: { text: '账号', width: 28, run: blanks(2, 2), color: '#FFFFFF', fill: '#FF5C3C' },
  deal1: { text: '客服代发', width: 50, run: blanks(3, 4), color: '#1F7AE0', fill: '#E6F1FF' },
  deal2: { text: '卖家发货', width: 50, run: blanks(3, 4), color: '#0E9455', fill: '#E3F7EC' },
  top: { text: '置顶', width: 33, run: blanks(2, 1), color: '#F03B30', fill: '#FFEAE7' },
  deal21: { text: '首充', width: 28, run: blanks(2, 2), color: '#FFFFFF', fill: '#00B563' },
  deal22: { text: '续充', width: 28, run: blanks(2, 2), color: '#FFFFFF', fill: '#FF8726' },
  deal23: { text: '代充', width: 28, run: blanks(2, 2), color: '#FFFFFF', fill: '#008FFC' },
  auto: { text: '自动发货', width: 52, run: blanks(4), color: '#6E48E0', fill: '#F0EBFF' },
  recommend: { text: '比例最佳', width: 52, run: blanks(4), color: '#EE6A0A', fill: '#FFEFE0' },
  xyjbp: { text: '享永久包赔', width: 61, run: blanks(4, 2), color: '#FFDDA1', fill: '#3A2C1A' },
  ht: { text: '互通服', width: 40, run: blanks(3, 1), color: '#0A8FA8', fill: '#E0F6FA' },
};

export type TitleTagKey = keyof typeof TITLE_TAGS;

/** Whether to mark goods as sold on joined servers. One game names its groups of servers, and needs no mark. */
export const marksJoinedServer = (item: ListedGoods) =>
  Boolean(item.isHt) && item.GameInfo?.GameInfo?.Name !== GAME_WITH_NAMED_GROUPS;

const getxyjbp = (item: ListedGoods) =>
  hasGuarantee(item, GoodsSecurityCode.PermanentCoverIncluded) || hasMerchantCover(item);

/** Leaves out coins, whose card shows this tag in its header. */
const isShowHt = (item: ListedGoods) => marksJoinedServer(item) && !isCoins(item);

const dealtAs = (code: GoodsDealType) => (item: ListedGoods) => Number(item.DealType) === code;

const SHOWN_WHEN: Record<TitleTagKey, (item: ListedGoods) => unknown> = {
  deal3: dealtAs(GoodsDealType.Account),
  deal1: dealtAs(GoodsDealType.ServiceDelivery),
  deal2: dealtAs(GoodsDealType.SellerDelivery),
  top: (item) => item.IsDesktopIcon,
  deal21: dealtAs(GoodsDealType.FirstCharge),
  deal22: dealtAs(GoodsDealType.Renewal),
  deal23: dealtAs(GoodsDealType.TopUp),
  auto: (item) => item.IsAutoSendShop,
  recommend: (item) => item.IsRecommend,
  xyjbp: getxyjbp,
  ht: isShowHt,
};

const KEYS = Object.keys(TITLE_TAGS) as TitleTagKey[];

export const titleTagsOf = (item: ListedGoods) => KEYS.filter((key) => SHOWN_WHEN[key](item));

export const blanksUnder = (tags: readonly TitleTagKey[]) => tags.map((key) => TITLE_TAGS[key].run).join('');

/** Lets a long Latin word break at any letter, so that it can start on the tags' line. */
export const insertZwspBetweenLetters = (title: string | undefined) =>
  (title ?? '').replace(/[a-z](?=[a-z])/gi, '$&\u200b');
