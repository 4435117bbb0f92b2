import { Text } from 'react-native';
import { ConversationRow, rowStyles } from '#/components/chat/ConversationRow';
import { SwipeRow } from '#/components/lists/SwipeRow';
import { formatDate } from '#/core/dates/format';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { Consultation } from './rows';

interface ConsultationRowProps {
  row: Consultation;
  onOpen: (row: Consultation) => unknown;
  onRemove: (row: Consultation) => Promise<void>;
}

export function ConsultationRow({ row, onOpen, onRemove }: ConsultationRowProps) {
  const remove = useSubmitLock(() => onRemove(row));
  return (
    <SwipeRow rowKey={row.DialogId || row.RelateId} actions={[{ label: '移除', onPress: remove }]}>
      <ConversationRow
        picture={row.GoodImgUrl}
        unread={row.MemberUnReadTotal}
        title={row.Title}
        preview={
          <Text numberOfLines={1} style={rowStyles.note}>
            {row.LastContent}
          </Text>
        }
        time={formatDate(row.LastActiveTime ?? '')}
        onPress={() => onOpen(row)}
      />
    </SwipeRow>
  );
}
