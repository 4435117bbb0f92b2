import { LinearGradient } from 'expo-linear-gradient';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Store from 'lucide-react-native/icons/store';
import Zap from 'lucide-react-native/icons/zap';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import {
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
  CommonWhite,
  ThemeColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { CHANNEL_WORDS, Channel } from './channels';
import { MyHotSellBannerView } from './MyHotSellBannerView';
import type { useOfferChannels } from './useOfferChannels';

const HIGHLIGHT = '#FF7A1F';
const PALE = '#FFE6D1';
const ICONS = { [Channel.Mall]: Store, [Channel.Receiving]: Zap };

interface ChannelPanelProps {
  channels: ReturnType<typeof useOfferChannels>;
  gameId: string;
  /** Which tab belongs in the left and the right half. Without it the tabs fill up from the left. */
  halves?: readonly [Channel, Channel];
  style?: StyleProp<ViewStyle>;
}

/** Two tabs over a white card with the shown tab's title, promises and offers. */
export function ChannelPanel({ channels, gameId, halves, style }: ChannelPanelProps) {
  const { tabs, channel, title, shopList, clickSelectTitle } = channels;
  if (!channel) return null;

  return (
    <View style={[styles.panel, style]}>
      <View role="tablist" style={styles.tabs}>
        {(halves ?? [tabs[0], tabs[1]]).map((name, half) =>
          name && tabs.includes(name) ? (
            <ChannelTab
              key={half}
              name={name}
              isSelected={name === channel}
              onPress={() => clickSelectTitle(tabs.indexOf(name))}
            />
          ) : (
            <View key={half} style={styles.tab} />
          ),
        )}
      </View>
      <LinearGradient colors={[HIGHLIGHT, PALE]} locations={[0, 0.7]} style={styles.frame}>
        <View style={styles.card}>
          <Text role="heading" numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <View style={styles.promises}>
            {CHANNEL_WORDS[channel].promises.map((promise) => (
              <View key={promise} style={styles.promise}>
                <BadgeCheck size={12} color={ThemeColor} />
                <Text style={styles.promiseText}>{` ${promise}`}</Text>
              </View>
            ))}
          </View>
          <MyHotSellBannerView shopList={shopList} type={channel} gameId={gameId} />
        </View>
      </LinearGradient>
    </View>
  );
}

function ChannelTab({
  name,
  isSelected,
  onPress,
}: {
  name: Channel;
  isSelected: boolean;
  onPress: () => void;
}) {
  const Icon = ICONS[name];
  const color = isSelected ? CommonWhite : ThemeColor;
  return (
    <Touchable
      label={name}
      role="tab"
      aria-selected={isSelected}
      feedback="none"
      onPress={onPress}
      style={[styles.tab, isSelected && styles.selectedTab]}
    >
      <Icon size={16} strokeWidth={2.4} color={color} />
      <Text style={[styles.tabName, { color }]}>{name}</Text>
      {isSelected && <View style={styles.underline} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  panel: {
    marginHorizontal: space.md,
    marginTop: space.sm,
    borderRadius: radius.xl,
    overflow: 'hidden',
    backgroundColor: PALE,
  },
  tabs: { flexDirection: 'row', height: 42 },
  tab: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 5 },
  selectedTab: {
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: HIGHLIGHT,
  },
  tabName: { fontSize: fontSize.label, fontWeight: 'bold' },
  underline: {
    position: 'absolute',
    bottom: 2,
    left: '50%',
    width: 20,
    height: 3,
    marginLeft: -10,
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
  },
  frame: { padding: space.xs },
  card: { borderRadius: 12, overflow: 'hidden', backgroundColor: CommonWhite },
  title: {
    margin: space.md,
    marginBottom: 6,
    fontSize: fontSize.label,
    lineHeight: 20,
    fontWeight: 'bold',
    textAlign: 'center',
    color: CommonTitleGrayColor,
  },
  promises: { flexDirection: 'row', justifyContent: 'space-evenly', marginBottom: space.xs },
  promise: { flexDirection: 'row', alignItems: 'center' },
  promiseText: { fontSize: 11, color: CommonSubTitleGrayColor },
});
