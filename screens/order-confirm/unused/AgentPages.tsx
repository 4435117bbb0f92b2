import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SidewaysScroll } from '#/components/lists/SidewaysScroll';
import { CommonBoderGrayColor, ThemeColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { TradeServiceAgent } from '#/screens/order-confirm/unused/AgentTile';

const AGENTS_PER_ROW = 4;

interface AgentPagesProps {
  pages: readonly (readonly TradeServiceAgent[])[];
  renderAgent: (agent: TradeServiceAgent) => ReactNode;
}

export function AgentPages({ pages, renderAgent }: AgentPagesProps) {
  const [width, setWidth] = useState(0);
  const [current, setCurrent] = useState(0);
  return (
    <View style={styles.list}>
      <SidewaysScroll
        pagingEnabled
        scrollEventThrottle={16}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / width) || 0)}
      >
        {pages.map((agents, page) => (
          <View key={page} style={[styles.page, { width }, agents.length < AGENTS_PER_ROW && styles.centred]}>
            {agents.map(renderAgent)}
          </View>
        ))}
      </SidewaysScroll>
      {pages.length > 1 && (
        <View
          accessible
          role="img"
          aria-label={`第${current + 1}页，共${pages.length}页`}
          style={[styles.dots, styles.centred]}
        >
          {pages.map((_, page) => (
            <View key={page} style={[styles.dot, page === current && styles.currentDot]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 7, paddingBottom: 7 },
  page: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
  centred: { justifyContent: 'center' },
  dots: { flexDirection: 'row', gap: space.xs, paddingVertical: space.xs },
  dot: { width: 5, height: 5, borderRadius: radius.pill, backgroundColor: CommonBoderGrayColor },
  currentDot: { width: 14, backgroundColor: ThemeColor },
});
