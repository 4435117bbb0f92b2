import { StyleSheet, Text, View } from 'react-native';
import { fitFigure } from '#/components/styles/fitFigure';
import type { CampaignRedPacket } from '#/core/api/login/registrationCampaign';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, priceFont, radius, space, wideSignFont } from '#/core/constants/theme';
import { saveNumberRemoveZero } from '#/core/money/format';

const INK = '#FF6200';
const PAPER = '#FFF8EE';
const FLAP = '#D91F1A';
const AMOUNT_SIZE = 28;
/** The width of the "￥" and the margins. */
const SIGN_ROOM = 24;
const STUB_WIDTH = 104;

export interface TileLayout {
  width: number;
  height: number;
  name: 'beside' | 'under' | 'on-flap';
  nameSize: number;
}

interface PacketTileProps {
  packet: CampaignRedPacket;
  layout: TileLayout;
  scale: number;
}

export function PacketTile({ packet, layout, scale }: PacketTileProps) {
  const box = { width: layout.width * scale, height: layout.height * scale };

  if (layout.name === 'beside') {
    return (
      <View style={[styles.tile, styles.wide, box]}>
        <View style={styles.stub}>
          <Amount value={packet.FaceValue} room={STUB_WIDTH} />
        </View>
        <Text numberOfLines={2} style={[styles.wideName, { fontSize: layout.nameSize }]}>
          {packet.RedPacketName}
        </Text>
        <Text style={styles.take}>领取</Text>
      </View>
    );
  }

  const isOnFlap = layout.name === 'on-flap';
  return (
    <View style={[styles.tile, box]}>
      <Amount value={packet.FaceValue} room={box.width} />
      <View style={[styles.nameLine, isOnFlap && styles.flap, { height: 22 * scale }]}>
        <Text
          numberOfLines={1}
          ellipsizeMode="clip"
          style={{ fontSize: layout.nameSize * scale, color: isOnFlap ? CommonWhite : INK }}
        >
          {packet.RedPacketName}
        </Text>
      </View>
    </View>
  );
}

function Amount({ value = 0, room }: { value?: number; room: number }) {
  const amount = saveNumberRemoveZero(value);
  return (
    <View style={styles.amount}>
      <Text numberOfLines={1} style={styles.sign}>
        ￥<Text style={[styles.digits, fitFigure(amount, room - SIGN_ROOM, AMOUNT_SIZE)]}>{amount}</Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { borderRadius: radius.md, backgroundColor: PAPER, overflow: 'hidden' },
  wide: { flexDirection: 'row', alignItems: 'center', backgroundColor: FLAP },
  stub: { width: STUB_WIDTH, alignSelf: 'stretch', backgroundColor: PAPER },
  wideName: { flex: 1, marginLeft: space.md, color: CommonWhite },
  take: { width: 68, textAlign: 'center', fontSize: fontSize.label, fontWeight: '700', color: '#FFD58A' },
  nameLine: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  flap: { borderTopLeftRadius: radius.lg, borderTopRightRadius: radius.lg, backgroundColor: FLAP },
  amount: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  sign: { ...wideSignFont, fontSize: fontSize.title, color: INK },
  digits: { ...priceFont, fontWeight: 'normal', lineHeight: 32 },
});
