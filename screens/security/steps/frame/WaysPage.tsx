import type { LucideIcon } from 'lucide-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { WayRow } from '#/components/layout/WayRow';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { useFrontLock } from '#/core/navigation/useFrontLock';

const THROTTLE_MS = 1500;
const STATUSES = ['loading', 'failed'] as const;

export interface Way {
  icon: LucideIcon;
  title: string;
  /** The masked address that gets the code. */
  value?: string;
  onPress: () => unknown;
}

interface WaysPageProps {
  ways: Way[];
  /** What the ways are worked out from. They show once each of these has answered or failed. */
  loads?: { status: LoadStatus; reload: () => void }[];
  /** Stands under the list. */
  children?: ReactNode;
}

/** The choice of how to prove who one is, before a guarded change. */
export function WaysPage({ ways, loads = [], children }: WaysPageProps) {
  const choose = useFrontLock((index: number) => ways[index]?.onPress());
  const press = useThrottledPress(choose, THROTTLE_MS, (index) => index);

  const status = STATUSES.find((each) => loads.some((load) => load.status === each)) ?? 'ready';

  function retry() {
    for (const load of loads) if (load.status === 'failed') load.reload();
  }

  return (
    <Page scroll>
      <Text role="heading" style={[CommonStyle.text16Style, styles.heading]}>
        请选择身份验证方式
      </Text>
      {status !== 'loading' && ways.length > 0 ? (
        <Card flush style={styles.list}>
          <View style={styles.rows}>
            {ways.map(({ icon, title, value }, index) => (
              <WayRow key={title} icon={icon} title={title} value={value} onPress={() => press(index)} />
            ))}
          </View>
        </Card>
      ) : (
        <LoadState status={status} onRetry={retry} emptyTitle="暂无可用的验证方式" />
      )}
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: space.lg, marginHorizontal: space.lg, fontWeight: 'bold' },
  list: { paddingHorizontal: space.md },
  // The card cuts off the last row's line.
  rows: { marginBottom: -1 },
});
