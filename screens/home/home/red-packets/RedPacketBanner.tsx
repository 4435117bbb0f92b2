import { LinearGradient } from 'expo-linear-gradient';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Gift from 'lucide-react-native/icons/gift';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import type { CampaignRedPacket } from '#/core/api/login/registrationCampaign';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { PacketTile, type TileLayout } from './PacketTile';

const DESIGN_WIDTH = 351;
const HEAD_HEIGHT = 38;
const GOLD = '#FFEFC7';

/** The layout by the number of packets, at the design's width. Five or more packets have none. */
const LAYOUTS: Record<number, { height: number; tile: TileLayout; hasButton?: boolean }> = {
  1: { height: 108, tile: { width: 323, height: 56, name: 'beside', nameSize: 15 } },
  2: { height: 138, tile: { width: 160, height: 56, name: 'under', nameSize: 11 }, hasButton: true },
  3: { height: 146, tile: { width: 105, height: 64, name: 'on-flap', nameSize: 11 }, hasButton: true },
  4: { height: 146, tile: { width: 78, height: 64, name: 'on-flap', nameSize: 10 }, hasButton: true },
};

const openLogin = () => NavigationHelper.pushNextComponent('Login', '', { isShowCode: true });

/** Promises a visitor the red packets that registering brings. */
export function RedPacketBanner({ packets }: { packets: CampaignRedPacket[] }) {
  const scale = (useWindowDimensions().width - 24) / DESIGN_WIDTH;
  const layout = LAYOUTS[packets.length];
  if (!layout) return <View style={styles.banner} />;

  return (
    <Touchable
      label="注册领取新人红包"
      feedback="none"
      onPress={openLogin}
      style={[styles.banner, { height: layout.height * scale }]}
    >
      <LinearGradient
        colors={['#FF7A2F', '#F4322C']}
        start={{ x: 0, y: 0 }}
        end={{ x: 0.7, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.head, { height: HEAD_HEIGHT * scale }]}>
        <Gift size={17} color={GOLD} strokeWidth={2.2} />
        <Text style={styles.title}>新人专享礼</Text>
        <Text style={styles.note}>注册即送</Text>
      </View>
      <View style={[styles.tiles, { paddingHorizontal: 6 * scale }]}>
        {[...packets.entries()].map(([place, packet]) => (
          <PacketTile key={place} packet={packet} layout={layout.tile} scale={scale} />
        ))}
      </View>
      {layout.hasButton && (
        <View style={styles.foot}>
          <LinearGradient colors={['#FFF6DD', '#FFD58A']} style={[styles.button, { height: 28 * scale }]}>
            <Text style={styles.buttonText}>一键领取</Text>
            <ChevronRight size={14} color="#C4260E" strokeWidth={2.6} />
          </LinearGradient>
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  banner: {
    marginTop: space.md,
    marginBottom: space.xxl,
    marginHorizontal: space.md,
    borderRadius: 14,
    overflow: 'hidden',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: space.md },
  title: { flex: 1, fontSize: fontSize.title, fontWeight: '700', color: CommonWhite },
  note: { fontSize: fontSize.caption, color: GOLD },
  tiles: { flexDirection: 'row', justifyContent: 'space-evenly' },
  foot: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 40,
    paddingRight: 34,
    borderRadius: radius.pill,
  },
  buttonText: { fontSize: fontSize.note, fontWeight: '700', color: '#C4260E' },
});
