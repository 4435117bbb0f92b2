import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import type { CampaignRedPacket } from '#/core/api/login/registrationCampaign';
import type { MenuEntry } from '#/core/api/menu/menus';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { HEADER_COLOR, NAV_HEIGHT } from './HomeNav';
import { openFromHome } from './links';
import { RedPacketBanner } from './red-packets/RedPacketBanner';

interface SectionHeaderProps {
  picture?: string;
  menus: MenuEntry[];
  redPackets: CampaignRedPacket[];
  onHeight(height: number): void;
}

export function SectionHeader({ picture, menus, redPackets, onHeight }: SectionHeaderProps) {
  const { top } = useSafeAreaInsets();

  return (
    <View
      onLayout={({ nativeEvent }) => nativeEvent.layout.height > 0 && onHeight(nativeEvent.layout.height)}
      style={[styles.header, { paddingTop: top + NAV_HEIGHT }]}
    >
      <Picture uri={picture} fallback={null} style={StyleSheet.absoluteFill} />
      {menus.length > 0 && (
        <View style={styles.menus}>
          {menus.map(({ Name = '', Icon, Url }) => (
            <Touchable
              key={`${Name} ${Url}`}
              label={Name}
              onPress={() => openFromHome(Url)}
              style={styles.entry}
            >
              <Picture uri={Icon} fit="contain" fallback={null} style={styles.icon} />
              <Text numberOfLines={1} style={styles.name}>
                {Name}
              </Text>
            </Touchable>
          ))}
        </View>
      )}
      {redPackets.length > 0 && <RedPacketBanner packets={redPackets} />}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { paddingBottom: space.xxl, backgroundColor: HEADER_COLOR },
  menus: {
    flexDirection: 'row',
    justifyContent: 'space-around',
    marginTop: space.sm,
    marginHorizontal: space.lg,
  },
  entry: { width: 64, height: 64, justifyContent: 'space-between' },
  icon: { width: 64, height: 44 },
  name: {
    textAlign: 'center',
    fontSize: fontSize.caption,
    lineHeight: 16,
    fontWeight: '500',
    color: CommonTitleGrayColor,
  },
});
