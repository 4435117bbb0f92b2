import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CloseButton } from '#/components/controls/CloseButton';
import { TapArea } from '#/components/controls/TapArea';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { LinkRow } from '#/components/layout/LinkRow';
import { EmptyState } from '#/components/lists/EmptyState';
import type { FlowPacketTier } from '#/core/api/order/flowPackets';
import { space } from '#/core/constants/theme';
import { appEvents } from '#/core/events/appEvents';
import { saveNumber } from '#/core/money/format';

interface FlowPacketViewProps {
  visible: boolean;
  flowLists?: readonly FlowPacketTier[];
  cancelClick: () => void;
  sureClick: (id: string) => void;
}

const reloadCentre = () => appEvents.emit('merchantManagerCenter');

/**
 * The packets on sale. A tap on any other place closes the sheet, even a tap on the sheet itself. The back key does
 * not.
 */
export function FlowPacketView({ visible, flowLists = [], cancelClick, sureClick }: FlowPacketViewProps) {
  useEffect(() => {
    if (!visible) return;
    reloadCentre();
    return reloadCentre;
  }, [visible]);

  return (
    <BottomSheet
      visible={visible}
      title="选择流量包档位"
      headerRight={<CloseButton onPress={cancelClick} />}
      onMaskPress={cancelClick}
    >
      <ScrollView>
        <TapArea onPress={cancelClick} style={styles.ground}>
          {flowLists.map(({ Id, Name, TotalDay = 0, Price }, index) => (
            <View key={Id}>
              {index > 0 && <CommonSeparator rightMargin={space.md} />}
              <LinkRow
                title={Name}
                note={`有效期${TotalDay}天`}
                value={`${saveNumber(Price, 2)}元`}
                onPress={() => sureClick(Id)}
                style={styles.tier}
              />
            </View>
          ))}
          {flowLists.length === 0 && <EmptyState />}
        </TapArea>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  ground: { minHeight: 220, paddingBottom: space.md },
  tier: { minHeight: 64 },
});
