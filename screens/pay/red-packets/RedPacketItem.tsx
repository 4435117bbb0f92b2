/*
 * Draws one red packet as a voucher: the stub, then name, validity and scope, and below them the
 * conditions while it is unfolded. It has no state of its own. `isSelect` comes in with the packet
 * and a press goes out through `onToggle`, so the owner must pass the changed packet back before
 * the panel opens or closes.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { StyleSheet, Text, View } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { Button } from '#/components/controls/Button';
import { Touchable } from '#/components/controls/Touchable';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { RedPacketState } from '#/core/api/hb/memberRedPackets';
import { ALL_GOODS } from '#/core/api/order/redPackets';
import { CommonBoderGrayColor, CommonLightGrayColor, CommonPlateGrayColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import type { RedPacketRow } from './loadRedPackets';
import { PacketStub } from './PacketStub';

/**
 * Cuts the day out of the text without parsing it, so no time zone can shift it: 2025-03-01
 * 00:00:00 becomes 2025.03.01. A missing bound becomes an empty text.
 */
const dayOf = (bound: string | null | undefined) => (bound ?? '').slice(0, 10).replaceAll('-', '.');

interface RedPacketItemProps {
  packet: RedPacketRow;
  onToggle: () => void;
  /**
   * Reached only from the button of an expired packet.
   */
  onDelete: () => void;
}

export function RedPacketItem({ packet, onToggle, onDelete }: RedPacketItemProps) {
  // `isSelect` is missing until the first toggle; the default gives `aria-expanded` a real
  // boolean.
  const { Conditions, State, isSelect = false } = packet;
  // The conditions are joined with line breaks, so this holds only if "all goods" is the single
  // condition. Undefined conditions, as after a failed call for them, count as a partial scope,
  // and the panel then opens without a text below its title.
  const isForAll = Conditions === ALL_GOODS;
  // Drawn for a partial scope only, though a press unfolds a packet for all goods as well.
  const Arrow = isSelect ? ChevronUp : ChevronDown;

  return (
    <Card flush style={styles.card}>
      <View style={styles.voucher}>
        <PacketStub packet={packet} />
        <View style={styles.texts}>
          <View style={[CommonStyle.viewRow, styles.head]}>
            <Text numberOfLines={2} style={[CommonStyle.text15DefaultBoldStyle, styles.name]}>
              {packet.RedPacketName}
            </Text>
            {State === RedPacketState.Expired && (
              <Button label="删除" variant="neutral" size="small" onPress={onDelete} />
            )}
          </View>
          <Text style={[CommonStyle.text12LightStyle, styles.validity]}>
            {`${dayOf(packet.ValidityStartDate)} 至 ${dayOf(packet.ValidityEndDate)}`}
          </Text>
          <Svg width="100%" height={1}>
            <Line x1={0} x2="100%" y1={0.5} y2={0.5} stroke={CommonBoderGrayColor} strokeDasharray="3 3" />
          </Svg>
          <View style={CommonStyle.viewRowBetween}>
            <Touchable
              labelledByContent
              aria-expanded={isSelect}
              onPress={onToggle}
              style={[CommonStyle.viewRow, styles.scope]}
            >
              <Text style={CommonStyle.text12SubTitleStyle}>
                {isForAll ? '适用所有游戏商品' : '适用部分游戏商品'}
              </Text>
              {!isForAll && <Arrow size={14} color={CommonLightGrayColor} />}
            </Touchable>
            <Text style={CommonStyle.text12LightStyle}>{State}</Text>
          </View>
        </View>
      </View>
      {isSelect && (
        <View style={styles.panel}>
          <Text style={CommonStyle.text12BoldDefaultStyle}>适用范围</Text>
          <Text style={[CommonStyle.text12SubTitleStyle, styles.conditions]}>{Conditions}</Text>
        </View>
      )}
    </Card>
  );
}

/**
 * The list's separators set the distance between vouchers, so the card gives up its top margin.
 * `scope` is much higher than its small text, which makes it easier to hit.
 */
const styles = StyleSheet.create({
  card: { marginTop: 0 },
  voucher: { flexDirection: 'row' },
  texts: { flex: 1, paddingHorizontal: space.md, paddingTop: space.sm },
  head: { gap: space.sm, minHeight: 28 },
  name: { flex: 1 },
  validity: { marginTop: space.xxs, marginBottom: space.sm },
  scope: { gap: space.xxs, height: 34 },
  panel: {
    gap: space.xs,
    padding: space.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: CommonPlateGrayColor,
  },
  conditions: { lineHeight: 19 },
});
