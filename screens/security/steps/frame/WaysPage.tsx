import type { ReactNode } from 'react';
import { IdentityWays, type Way } from '#/components/layout/IdentityWays';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';

const THROTTLE_MS = 1500;
const STATUSES = ['loading', 'failed'] as const;

interface WaysPageProps {
  ways: Way[];
  /** The requests on which `ways` depends. The ways show once each has answered or failed. */
  loads?: readonly { status: LoadStatus; reload: () => void }[];
  /** Stands under the list. */
  children?: ReactNode;
}

/** The choice of how to prove who one is, before a guarded change. */
export function WaysPage({ ways, loads = [], children }: WaysPageProps) {
  const press = useThrottledPress(
    (index: number) => ways[index]?.onPress(),
    THROTTLE_MS,
    (index) => index,
  );

  const status = STATUSES.find((each) => loads.some((load) => load.status === each)) ?? 'ready';

  function retry() {
    for (const load of loads) if (load.status === 'failed') load.reload();
  }

  return (
    <Page scroll>
      <IdentityWays
        ways={status === 'loading' ? [] : ways.map((way, index) => ({ ...way, onPress: () => press(index) }))}
        placeholder={<LoadState status={status} onRetry={retry} emptyTitle="暂无可用的验证方式" />}
      />
      {children}
    </Page>
  );
}
