/*
 * Draws a coloured gradient with a title and a large faint icon, picked from a fixed table by the
 * deal type code. A code without an entry draws nothing. The band is positioned absolutely at the
 * top of its parent, so it moves no sibling, and the parent decides its height.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { LucideIcon } from 'lucide-react-native';
import Handshake from 'lucide-react-native/icons/handshake';
import Headset from 'lucide-react-native/icons/headset';
import UserRoundCheck from 'lucide-react-native/icons/user-round-check';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OrderDealType } from '#/core/api/order/codes';
import { CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, space } from '#/core/constants/theme';

interface Band {
  title: string;
  icon: LucideIcon;
  colors: readonly [string, string];
}

/**
 * Two codes in the table below share this entry, so both show the same title, icon and colours.
 */
const SELLER_DELIVERY: Band = { title: '担保交易', icon: Handshake, colors: ['#0FB88A', '#5FE0B8'] };

/**
 * Partial, so that a lookup is typed as possibly undefined and a code without a band has to be
 * handled.
 */
const BANDS: Partial<Record<number, Band>> = {
  [OrderDealType.ServiceDelivery]: { title: '寄售交易', icon: Headset, colors: ['#2E93F5', '#7CC7FF'] },
  [OrderDealType.SellerDelivery]: SELLER_DELIVERY,
  // What sellers deliver directly is published under the mall's code.
  [OrderDealType.Mall]: SELLER_DELIVERY,
  [OrderDealType.Account]: { title: '账号交易', icon: UserRoundCheck, colors: ['#FF5C3C', '#FFA07A'] },
};

/** The picture behind the game card, which tells how the goods will be traded. */
export function DealTypeBand({ dealType, height }: { dealType: number; height: number }) {
  const { top } = useSafeAreaInsets();
  const band = BANDS[dealType];
  // Must stay below the hook, which has to run on every render.
  if (!band) return null;
  // Renamed because JSX takes a lowercase tag for a built-in element, not for a component.
  const { title, icon: Icon, colors } = band;
  return (
    <LinearGradient
      colors={colors}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      // The screen's header lies over the top of it.
      style={[styles.band, { height, paddingTop: top + topBarHeight }]}
    >
      <Text style={styles.title}>{title}</Text>
      <View aria-hidden style={styles.icon}>
        <Icon size={120} color={CommonWhite} strokeWidth={1.2} />
      </View>
    </LinearGradient>
  );
}

/**
 * The icon reaches 8 points past the right edge and 10 past the bottom, where the band's hidden
 * overflow cuts it off.
 */
const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, left: 0, right: 0, paddingHorizontal: space.xl, overflow: 'hidden' },
  title: { fontSize: fontSize.display, fontWeight: '700', color: CommonWhite },
  icon: { position: 'absolute', right: -8, bottom: -10, opacity: 0.2 },
});
