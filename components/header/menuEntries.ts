import type { LucideIcon } from 'lucide-react-native';
import CircleUser from 'lucide-react-native/icons/circle-user';
import HandCoins from 'lucide-react-native/icons/hand-coins';
import Headset from 'lucide-react-native/icons/headset';
import House from 'lucide-react-native/icons/house';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import { NavigationMenusSelectMineNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { passLoginGate } from '#/core/navigation/gates';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { navigateTo } from '#/core/navigation/navigate';

export interface MenuEntry {
  label: string;
  icon: LucideIcon;
  showsUnread?: boolean;
  open(): unknown;
}

async function openMessages() {
  if (await passLoginGate()) navigateTo('Message');
}

function openMine() {
  appEvents.emit(NavigationMenusSelectMineNoti);
  navigateTo('Mine');
}

export const MENU_ENTRIES: readonly MenuEntry[] = [
  { label: '首页', icon: House, open: () => navigateTo('Home') },
  { label: '我要买', icon: ShoppingBag, open: () => navigateTo('Buy') },
  { label: '我要卖', icon: HandCoins, open: () => NavigationHelper.modalPublishGameList() },
  { label: '订单留言', icon: MessageSquareText, showsUnread: true, open: openMessages },
  { label: '个人中心', icon: CircleUser, open: openMine },
  { label: '咨询客服', icon: Headset, open: () => NavigationHelper.goToRobotChat() },
];
