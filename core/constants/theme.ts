import { Platform, type TextStyle, type ViewStyle } from 'react-native';

/** Gaps, margins and paddings. */
export const space = { xxs: 2, xs: 4, sm: 8, md: 12, lg: 16, xl: 24, xxl: 32 } as const;

export const radius = { xs: 3, sm: 5, md: 8, lg: 10, xl: 16, pill: 999 } as const;

export const fontSize = {
  tiny: 10,
  caption: 12,
  note: 13,
  body: 14,
  label: 15,
  title: 16,
  heading: 18,
  display: 22,
} as const;

export const PRICE_FONT = 'Barlow_800ExtraBold';

/** The heavy font of prices and balances. Give it no `fontWeight`: Android would drop the font. */
export const priceFont: TextStyle = {
  fontFamily: Platform.select({ web: `${PRICE_FONT}, sans-serif`, default: PRICE_FONT }),
};

/** For the wide "￥", which the price font lacks: the system's font draws it, and would draw it thin. */
export const wideSignFont: TextStyle = { fontWeight: '700' };

/** The orange of primary buttons, from left to right. */
export const primaryGradient = ['#FFA40D', '#FF650D'] as const;

/** The same orange the other way round, as the goods lists and the goods detail draw it. */
export const goodsGradient = ['#FF650D', '#FFA40D'] as const;

/** The pale orange behind chosen chips, tips and soft buttons. */
export const themeTint = '#FFF4EC';

export const shadow = {
  card: '0 2px 10px rgba(17,17,17,0.04)',
  floating: '0 6px 24px rgba(17,17,17,0.16)',
} as const;

/** The colour for a line of half a point. Browsers draw such a line a whole point thick, so it is paler there. */
export const hairlineColor = (hex: string) => (Platform.OS === 'web' ? `${hex}59` : hex);

/** Cuts off what sticks out. A browser would still scroll a merely `hidden` box to reach a focused child. */
export const clipped = { overflow: Platform.OS === 'web' ? 'clip' : 'hidden' } as ViewStyle;

/** For the row of a long list that draws only inside its box. A browser can repaint it without its neighbours. */
export const selfContained = (Platform.OS === 'web' ? { contain: 'content' } : {}) as ViewStyle;

/** Browsers have no native animation driver and warn when asked for one. */
export const hasNativeDriver = Platform.OS !== 'web';
