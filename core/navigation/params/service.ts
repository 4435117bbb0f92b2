export interface ServiceParams {
  RobotChat: { goodsNum?: string; dialogId?: string; userId?: string };
  HelperCenter: undefined;
  CallCenter: undefined;
  NoticeList: undefined;
  NoticeDetail: { content: object };
  ImChatList: undefined;
}
