import type { MallAndReceiving } from '#/core/api/game/mallConfig';
import type { MallOffer, ReceiveOffer } from '#/core/api/goods/offers';

/** The two ways of trading game coins with a merchant, by their names on screen. */
export enum Channel {
  /** The user buys. */
  Mall = '热卖商城',
  /** The user ships. */
  Receiving = '极速收货',
}

export type Offer = MallOffer | ReceiveOffer;

export const CHANNEL_WORDS = {
  [Channel.Mall]: {
    least: '起售',
    action: '购买',
    promises: ['认证商家', '灵活购买', '闪电发货', '售后保障'],
  },
  [Channel.Receiving]: {
    least: '起收',
    action: '出货',
    promises: ['认证商家', '灵活出货', '现金秒结', '拒收赔付'],
  },
};

export const getHotMallAndReceiving = (config: MallAndReceiving | null | undefined) => [
  ...(config?.isMall ? [Channel.Mall] : []),
  ...(config?.receiving ? [Channel.Receiving] : []),
];

/** The names of a chosen route, without "不限" (any). */
export const routeTitleParts = (route: readonly { Name?: string }[]) =>
  route.map(({ Name }) => Name).filter((name) => name !== '不限');
