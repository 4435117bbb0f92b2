import dayjs from 'dayjs';
import { type Grade, serviceDialogApi } from '#/core/api/consult/serviceDialog';
import { DATE_TIME } from '#/core/dates/format';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import type { RobotChatEngine } from './useRobotChat';

/** The rating of the service, for which the user or the hub opens a dialog. */
export function useRating({ chat, change, reach, append }: RobotChatEngine) {
  const close = () => change((state) => ({ ...state, evaluation: undefined }));

  async function submit(Type: Grade, Memo: string) {
    const { evaluation } = chat;
    close();
    const rated = (await reach())?.session;
    if (!rated) return false;
    const { CustomerId: UserId, DialogId } = rated;
    const CloseDialog = evaluation?.CloseDialog ?? false;
    const answer = await call(serviceDialogApi.appraise, { UserId, DialogId, Type, Memo, CloseDialog });
    if (answer.ok) append({ type: 'Evalution', CreateTime: dayjs().format(DATE_TIME), Content: Type });
    // Open the dialog again, which still has the grade and the comment.
    else if (hasNoAnswer(answer)) change((state) => ({ ...state, evaluation }));
    return answer.ok;
  }

  return {
    visible: chat.evaluation !== undefined,
    open: () => change((state) => ({ ...state, evaluation: { CloseDialog: false } })),
    close,
    submit,
  };
}
