import { LinearGradient } from 'expo-linear-gradient';
import Handshake from 'lucide-react-native/icons/handshake';
import MessagesSquare from 'lucide-react-native/icons/messages-square';
import ReceiptText from 'lucide-react-native/icons/receipt-text';
import { StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { GradientIcon } from '#/components/art/GradientIcon';
import { Touchable } from '#/components/controls/Touchable';
import { CountBadge } from '#/components/layout/CountBadge';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { topBarHeight } from '#/core/constants/metrics';
import { fontSize, primaryGradient, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { passStoredSessionGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { UnreadCounts } from './useBadges';

const TILES = [
  {
    label: '咨询',
    count: 'consultation',
    icon: MessagesSquare,
    colors: ['#62C3FF', '#2A82E4'],
    route: 'ImChatList',
    title: '商品咨询',
  },
  {
    label: '订单',
    count: 'order',
    icon: ReceiptText,
    colors: primaryGradient,
    route: 'OrderChatListContainer',
    title: '',
  },
  {
    label: '售后',
    count: 'afterSale',
    icon: Handshake,
    colors: ['#4FDDA6', '#12B886'],
    route: 'AfterOrderChatList',
    title: '售后咨询',
  },
] as const;

const HEIGHT = 156;

async function open({ route, title }: (typeof TILES)[number]) {
  if (await passStoredSessionGate()) NavigationHelper.pushNextComponent(route, title);
}

/** The head of the Message tab, under its transparent title: links to the three lists of chats. */
export function Tiles({ counts }: { counts: UnreadCounts }) {
  const { top } = useSafeAreaInsets();
  const press = useThrottledPress(open, 500);
  return (
    <LinearGradient
      colors={['#FFE2C7', '#FFF4EA', CommonWhite]}
      style={[styles.head, { height: top + HEIGHT, paddingTop: top + topBarHeight }]}
    >
      {TILES.map((tile) => (
        <Touchable key={tile.label} label={tile.label} onPress={() => press(tile)} style={styles.tile}>
          <GradientIcon icon={tile.icon} colors={tile.colors} style={styles.icon} />
          <Text style={styles.word}>{tile.label}</Text>
          <CountBadge count={counts[tile.count]} max={99} size={20} style={styles.badge} />
        </Touchable>
      ))}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: space.md },
  tile: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.sm,
    height: 68,
    borderRadius: 14,
    backgroundColor: CommonWhite,
    boxShadow: '0 4px 14px rgba(245,123,27,0.12)',
  },
  icon: { width: 36, height: 36, borderRadius: 12 },
  word: { fontSize: fontSize.label, fontWeight: '600', color: CommonTitleGrayColor },
  badge: { position: 'absolute', top: -6, right: -4 },
});
