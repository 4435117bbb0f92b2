import type { Article } from '#/core/api/cms/articles';

export interface ServiceParams {
  RobotChat: { goodsNum?: string; dialogId?: string; userId?: string };
  HelperCenter: undefined;
  CallCenter: undefined;
  NoticeList: undefined;
  NoticeDetail: { content?: Article };
  ImChatList: undefined;
}
