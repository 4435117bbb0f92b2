import type { ChatGroupType } from '#/core/api/imservice/chatMessage';

/** The `ResultMsg` with which the hub refuses a message whose check sign is no longer good. */
export const STALE_SIGN = 'SenderCheckSign不对!';

/** The payload of "receiveMsgRead": the member `SenderMark` has read the group. */
export interface ReadReceipt {
  GroupId?: string;
  SenderMark?: string;
  BusinessId?: string;
}

/** The payload of "freeMsgBusiness". */
export interface BusinessNotice {
  BusinessId?: string;
  BusinessCode?: string;
  Type?: number;
  UserToken?: string;
  /** A JSON text whose fields depend on the business. */
  Content?: string;
}

/** The payload of "closeChatBusiness". */
export interface ClosedChat {
  BusinessId?: string;
  GroupId?: string;
}

/** The payload of "dialogListBusiness": one pre-sale conversation. */
export interface DialogEntry {
  GroupId?: string;
  GroupType?: ChatGroupType;
  BusinessCode?: string;
  LastContent?: string;
  ChangeTime?: string;
  UnreadMsgCount?: number;
}
