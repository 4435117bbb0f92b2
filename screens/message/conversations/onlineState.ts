import { roleWord } from './rules';

const MINUTE = 60;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;

export interface Presence {
  /** Seconds since the party was last seen. */
  liveTime?: number;
  isOnline?: boolean;
  userType?: number;
}

function lastSeen(seconds = 0) {
  if (!(seconds > 0)) return '离线';
  if (seconds < MINUTE) return '刚刚来过';
  if (seconds < HOUR) return `${Math.floor(seconds / MINUTE)}分钟前来过`;
  return seconds < DAY ? `${Math.floor(seconds / HOUR)}小时前来过` : '1天前来过';
}

export const presenceText = ({ liveTime, isOnline, userType }: Presence) =>
  roleWord(userType) + (isOnline ? '在线' : lastSeen(liveTime));
