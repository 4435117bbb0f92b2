import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { type FlowPacket, FlowPacketStatus } from '#/core/api/order/flowPackets';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { AmountBar } from './AmountBar';
import { RemainingTile } from './RemainingTile';

interface PacketCardProps {
  packet: FlowPacket;
  onUse: () => void;
  onDelete: () => void;
}

export function PacketCard({ packet, onUse, onDelete }: PacketCardProps) {
  return (
    <Card flush style={[CommonStyle.viewRow, styles.card]}>
      <RemainingTile wording={packet.RemainDay} />
      <View style={styles.facts}>
        <Text numberOfLines={1} style={CommonStyle.text15DefaultBoldStyle}>
          {packet.PacketName}
        </Text>
        <AmountBar packet={packet} />
      </View>
      <View style={styles.action}>
        <PacketAction packet={packet} onUse={onUse} onDelete={onDelete} />
      </View>
    </Card>
  );
}

function PacketAction({ packet: { Status }, onUse, onDelete }: PacketCardProps) {
  if (Status === FlowPacketStatus.InUse) return <Text style={styles.inUse}>使用中</Text>;
  if (Status === FlowPacketStatus.Usable)
    return <Button label="使用" size="small" onPress={onUse} style={styles.button} />;
  return <Button label="删除" size="small" variant="neutral" onPress={onDelete} style={styles.button} />;
}

const styles = StyleSheet.create({
  card: { minHeight: 88, paddingRight: space.sm },
  facts: { flex: 1, gap: space.sm, paddingLeft: space.md },
  action: { minWidth: 50, alignItems: 'center' },
  button: { paddingHorizontal: 10 },
  inUse: { fontSize: 12, fontWeight: '500', color: ThemeColor },
});
