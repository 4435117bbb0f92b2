import type { AreaScreens } from '#/core/navigation/routes';
import { CallCenter } from '#/screens/service/centre/CallCenter';
import { ImChatList } from '#/screens/service/consultations/ImChatList';
import { HelperCenter } from '#/screens/service/help/HelperCenter';
import { NoticeDetail } from '#/screens/service/notices/NoticeDetail';
import { NoticeList } from '#/screens/service/notices/NoticeList';
import { RobotChat } from '#/screens/service/robot-chat/RobotChat';

export const screens: AreaScreens<'service'> = {
  HelperCenter,
  CallCenter,
  NoticeList,
  NoticeDetail,
  ImChatList,
  RobotChat,
};
