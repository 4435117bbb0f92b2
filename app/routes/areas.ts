import type { ComponentType } from 'react';
import type { Area, AreaScreens, ScreenName, ScreenProps } from '#/core/navigation/routes';

type Screens = Record<ScreenName, ComponentType<ScreenProps<ScreenName>>>;

/**
 * Each area is a chunk of its own. Only areas that share much code are in one chunk together: code that two chunks
 * share goes into a script that every area waits for.
 */
const ENTRIES: { [A in Area]: () => Promise<{ screens: AreaScreens<A> }> } = {
  'web-view': () => import('#/screens/web-view/entry'),
  media: () => import('#/screens/media/entry'),
  login: () => import('#/screens/login/entry'),
  home: () => import('#/screens/home/entry'),
  buy: () => import('#/screens/buy/entry'),
  'goods-detail': () => import('#/screens/goods-detail/entry'),
  'order-confirm': async () => (await import('./ordering')).orderConfirm,
  pay: () => import('#/screens/pay/entry'),
  message: async () => (await import('./chats')).message,
  sell: async () => (await import('./publishing')).sell,
  publish: async () => (await import('./publishing')).publish,
  'account-publish': async () => (await import('./publishing')).accountPublish,
  orders: async () => (await import('./ordering')).orders,
  'order-detail': async () => (await import('./ordering')).orderDetail,
  'seller-goods': async () => (await import('./ordering')).sellerGoods,
  service: async () => (await import('./chats')).service,
  security: () => import('#/screens/security/entry'),
  merchant: () => import('#/screens/merchant/entry'),
  'merchant-malls': () => import('#/screens/merchant-malls/entry'),
};

const loaded = new Map<Area, Screens>();

/** The area's screens, or `undefined` until they are loaded. */
export const loadedArea = (area: Area) => loaded.get(area);

export async function loadArea(area: Area) {
  const screens = (await ENTRIES[area]()).screens as Screens;
  loaded.set(area, screens);
  return screens;
}
