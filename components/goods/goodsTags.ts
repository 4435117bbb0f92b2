import { GoodsDealType } from '#/core/api/goods/codes';
import { ThemeColor } from '#/core/constants/colors';

/** The services return these as booleans or as 0 and 1. */
type Flag = boolean | number | null;

export interface GoodsTagInputs {
  dealType?: number | null;
  isDesktopIcon?: Flag;
  isRecommend?: Flag;
  /** Insured by the seller; shown for accounts only. */
  isRbbp?: Flag;
  isAutoSend?: Flag;
  givePG?: Flag;
  needFavor?: Flag;
}

export interface TextTag {
  text: string;
  /** A word in heavier type before the text. */
  lead?: string;
  fontSize: number;
  color: string;
  bold?: boolean;
  border?: string;
  fill?: string;
}

export type Tag = TextTag | 'compensation';

type Rule = [shows: (goods: GoodsTagInputs) => unknown, tag: Tag];

const dealTag = (code: GoodsDealType, text: string, color: string): Rule => [
  ({ dealType }) => Number(dealType) === code,
  { text, color, border: color, fontSize: 11 },
];

/** In the order in which the tags are shown. */
const RULES: readonly Rule[] = [
  dealTag(GoodsDealType.ServiceDelivery, '客服代发', '#2D8BF6'),
  dealTag(GoodsDealType.SellerDelivery, '卖家发货', '#50AA01'),
  dealTag(GoodsDealType.Account, '账号', '#FF5C3C'),
  [(goods) => goods.isDesktopIcon, { text: '置顶', color: ThemeColor, border: '#FF5C3C', fontSize: 12 }],
  dealTag(GoodsDealType.FirstCharge, '首充', '#00BF67'),
  dealTag(GoodsDealType.Renewal, '续充', '#FF8726'),
  dealTag(GoodsDealType.TopUp, '代充', '#008FFC'),
  [
    (goods) => goods.isRecommend,
    { text: '比例最佳', color: ThemeColor, border: '#FF8726', fontSize: 12, bold: true },
  ],
  [
    (goods) => goods.isRbbp && Number(goods.dealType) === GoodsDealType.Account,
    { lead: 'PICC', text: '人保包赔', color: '#EBB25A', fill: '#262015', fontSize: 12 },
  ],
  [(goods) => goods.isAutoSend, { text: '自动发货', color: '#E8D1B5', fill: '#683406', fontSize: 12 }],
  [(goods) => goods.givePG || goods.needFavor, 'compensation'],
];

export const tagsOf = (goods: GoodsTagInputs): Tag[] =>
  RULES.filter(([shows]) => shows(goods)).map(([, tag]) => tag);
