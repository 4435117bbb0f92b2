import type { AreaScreens } from '#/core/navigation/routes';
import { CallCenter } from '#/screens/service/centre/CallCenter';
import { ImChatList } from '#/screens/service/consultations/ImChatList';
import { NoticeDetail } from '#/screens/service/notices/NoticeDetail';
import { NoticeList } from '#/screens/service/notices/NoticeList';
import { RobotChat } from '#/screens/service/robot-chat/RobotChat';
import { HelperCenter } from './HelperCenter';

export const screens: AreaScreens<'service'> = {
  HelperCenter,
  CallCenter,
  NoticeList,
  NoticeDetail,
  ImChatList,
  RobotChat,
};
