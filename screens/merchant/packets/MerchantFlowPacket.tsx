import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { BottomBar } from '#/components/layout/BottomBar';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { RecordTabs } from '#/components/tabs/RecordTabs';
import { appEvents } from '#/core/events/appEvents';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { FlowPacketView } from './FlowPacketView';
import { PacketCard } from './PacketCard';
import { type PacketTab, useFlowPackets } from './useFlowPackets';

const TABS: { key: PacketTab; label: string }[] = [
  { key: 'usable', label: '可用流量包' },
  { key: 'unusable', label: '不可用流量包' },
];

/** The packets with which a receiving merchant prepays for a lower handling fee. */
export function MerchantFlowPacket() {
  useHeaderMenu();
  const packets = useFlowPackets();
  useEffect(() => () => appEvents.emit('merchantManagerCenter'), []);
  const isLoading = packets.list.status === 'loading';

  return (
    <Page
      header={<RecordTabs tabs={TABS} value={packets.list.query} onChange={packets.select} />}
      footer={
        <BottomBar>
          <Button label="购买流量包" busy={packets.isBuying} onPress={packets.offer} style={styles.buy} />
        </BottomBar>
      }
    >
      <PagedList
        ref={packets.scroller}
        list={isLoading ? { ...packets.list, status: 'ready', refreshing: true } : packets.list}
        safeBottom={false}
        emptyTitle="暂无内容"
        endTip="没有更多了"
        renderItem={({ item }) => (
          <PacketCard
            packet={item}
            onUse={() => packets.setUse(item)}
            onDelete={onFirstTap(() => packets.deletePacket(item))}
          />
        )}
      />
      <FlowPacketView
        visible={packets.tiers !== undefined}
        flowLists={packets.tiers}
        cancelClick={packets.closeOffer}
        sureClick={packets.buy}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  buy: { flex: 1 },
});
