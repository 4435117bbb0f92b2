/** What the order chat leaves to the order detail to carry out. */
export type OrderChatAction =
  '上传截图' | '查看截图' | '发货完成' | '申请客服介入' | '取消购买' | '看图确认' | '确认购买';
