import History from 'lucide-react-native/icons/history';
import Trash from 'lucide-react-native/icons/trash';
import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { IconButton } from '#/components/controls/IconButton';
import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { Card } from '#/components/layout/Card';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import { type PublishHistoryEntry, publishHistoryApi } from '#/core/api/game/publishHistory';
import { ThemeColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';
import { appEvents } from '#/core/events/appEvents';
import { useLoad } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { useTimeout } from '#/core/hooks/useTimeout';
import { closeScreen } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { goToPublish } from '#/core/publish/goToPublish';
import { call } from '#/core/request/call';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { historyParams, historyText } from './historyEntry';

const MAX_ENTRIES = 5;
const LEAVE_MS = 3000;

/** The seller's latest choices of what to publish. Each row opens its form. */
export function PublishHistoryList({ navigation }: ScreenProps<'PublishHistoryList'>) {
  const history = useLoad((options) => call(publishHistoryApi.list, undefined, options));
  const { mayPublish } = usePublishGate();
  const leaving = useTimeout();

  const clearHistory = useStableCallback(
    useSubmitLock(async () => {
      if (!(await call(publishHistoryApi.clear)).ok) return history.reload();
      history.setData(() => []);
      appEvents.emit('ClearPublishHistory');
      ToastUtil.showText('已清空发布记录');
      leaving.start(() => closeScreen(navigation), LEAVE_MS);
    }),
  );
  // One lock for all rows, besides each row's own. A second choice would enter the history, but its form would not
  // open.
  const open = useSubmitLock(async (_, entry: PublishHistoryEntry) => {
    if (await mayPublish()) await goToPublish(historyParams(entry));
  });

  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => <IconButton label="清空历史选择" icon={Trash} size={20} onPress={clearHistory} />,
    });
  }, [navigation, clearHistory]);

  // Nothing can be published for a game that the catalogue no longer knows.
  const known = history.data?.filter(({ GameInfoByName }) => GameInfoByName?.GameInfo);
  const entries = known?.slice(0, MAX_ENTRIES) ?? [];
  return (
    <Page scroll>
      {entries.length > 0 ? (
        <Card flush>
          {entries.map((entry, index) => (
            <LinkRow
              key={index}
              title={historyText(entry)}
              titleLines={2}
              leading={<History size={18} color={ThemeColor} />}
              onPress={() => open(entry)}
              titleStyle={styles.text}
            />
          ))}
        </Card>
      ) : (
        <LoadState status={history.status} onRetry={history.reload} emptyTitle="暂无发布记录" />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({ text: { fontSize: fontSize.note } });
