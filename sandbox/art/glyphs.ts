const STANDARD: Record<string, string> = {
  smile: '😄',
  laughing: '😆',
  blush: '😊',
  heart_eyes: '😍',
  smirk: '😏',
  flushed: '😳',
  grin: '😁',
  kissing_smiling_eyes: '😙',
  wink: '😉',
  kissing_closed_eyes: '😚',
  stuck_out_tongue_winking_eye: '😜',
  sleeping: '😴',
  worried: '😟',
  sweat_smile: '😅',
  cold_sweat: '😰',
  joy: '😂',
  sob: '😭',
  angry: '😠',
  mask: '😷',
  scream: '😱',
  sunglasses: '😎',
  thumbsup: '👍',
  clap: '👏',
  ok_hand: '👌',
};

const SERVICE = [...'😊🤗💡💪📞🙇📨🙂💖🌹🌟🥺😁🙋👋🤗🚀📝⏳👌🎧🤝😔💬😢🙏👉👍🟢📩😓📋😅'];

/** The chat's emoji by file name, such as "smile.png". */
export const standardGlyph = (file: string) => STANDARD[file.split('.')[0] ?? ''] ?? '🙂';

/** Customer service's emoji by file name, from "1.png". */
export const serviceGlyph = (file: string) => SERVICE[Number.parseInt(file, 10) - 1] ?? '🙂';
