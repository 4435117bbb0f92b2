import { Fragment, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { SubscriptionChange } from '#/core/api/thirdbind/subscriptions';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { channelsInUse } from './channels';
import { MsgSubscribeSetModal } from './MsgSubscribeSetModal';
import { useSubscriptions } from './useSubscriptions';

const THROTTLE_MS = 1500;

/** Which notices the user gets, and by which ways. */
export function MessageSubscribe() {
  const { list, sendState } = useSubscriptions();
  const [chosen, setChosen] = useState<string>();
  const [isOpen, setOpen] = useState(false);
  const groups = (list.data ?? []).filter(({ List }) => List?.length);
  const notice = groups
    .flatMap(({ List = [] }) => List)
    .find(({ NotifyCategoryValue }) => NotifyCategoryValue === chosen);

  const open = useThrottledPress(
    (notice: string) => {
      setChosen(notice);
      setOpen(true);
    },
    THROTTLE_MS,
    (notice) => notice,
  );

  function close() {
    setOpen(false);
    list.reload();
  }

  function choose(request: SubscriptionChange) {
    setOpen(false);
    void sendState(request);
  }

  return (
    <Page scroll contentStyle={styles.content}>
      {groups.length === 0 && (
        <LoadState status={list.status} onRetry={list.reload} emptyTitle="暂无可订阅的消息" />
      )}
      {groups.map(({ CategoryName, List = [] }) => (
        <Fragment key={CategoryName}>
          <Text role="heading" style={[CommonStyle.text15DefaultBoldStyle, styles.heading]}>
            {CategoryName}
          </Text>
          <RuledCard inset={space.md} style={styles.group}>
            {List.map((item) => (
              <LinkRow
                key={item.NotifyCategoryValue}
                title={item.NotifyCategoryName}
                value={channelsInUse(item)}
                onPress={() => open(item.NotifyCategoryValue)}
              />
            ))}
          </RuledCard>
        </Fragment>
      ))}
      <MsgSubscribeSetModal
        visible={isOpen}
        notice={notice}
        title={notice?.NotifyCategoryName ?? ''}
        onClose={close}
        onChange={choose}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  heading: { marginTop: space.lg, marginHorizontal: space.lg },
  group: { marginTop: space.sm },
});
