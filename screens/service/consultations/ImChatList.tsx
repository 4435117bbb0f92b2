import { StyleSheet } from 'react-native';
import { ConversationCard } from '#/components/chat/ConversationCard';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { passConsultationGates } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { markFront } from '#/core/navigation/navigate';
import { ConsultationRow } from './ConsultationRow';
import type { Consultation } from './rows';
import { useConsultations } from './useConsultations';

const PRESS_WAIT_MS = 1000;

async function openChat({ RelateId: goodsNum, DialogId: dialogId, UserId: userId }: Consultation) {
  const isStillThere = markFront();
  if (!(await passConsultationGates(isStillThere))) return;
  await NavigationHelper.goToRobotChatWithGoodsNum({ goodsNum, dialogId, userId }, isStillThere);
}

export function ImChatList() {
  const { list, remove } = useConsultations();
  const open = useThrottledPress(openChat, PRESS_WAIT_MS);
  const lastIndex = list.rows.length - 1;

  return (
    <Page>
      <PagedList
        list={list}
        pullable={false}
        extraData={lastIndex}
        contentContainerStyle={styles.list}
        renderItem={({ item, index }) => (
          <ConversationCard index={index} lastIndex={lastIndex}>
            <ConsultationRow row={item} onOpen={open} onRemove={remove} />
          </ConversationCard>
        )}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: space.md },
});
