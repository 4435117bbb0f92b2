import { emojiBaseUrl, serviceEmojiBaseUrl } from '#/core/constants/settings';

const namesIn = (text: string) => text.trim().split(/\s+/);

/** In the order of the panel. */
const STANDARD = namesIn(`
  smile laughing blush heart_eyes smirk flushed grin kissing_smiling_eyes wink kissing_closed_eyes
  stuck_out_tongue_winking_eye sleeping worried sweat_smile cold_sweat joy sob angry mask scream
  sunglasses thumbsup clap ok_hand
`);

/** Their pictures are numbered in this order, from 1. */
const SERVICE = namesIn(`
  smile welcome understand trust be_contacting bow dispatched face_smile finger_heart flower good_review
  grievance hehe here hi hug immediately instruct moment ok serv shake_hands sorry speak tears thanks there
  thumbsup online receive weating arrangement awkward
`);

type EmojiTable = Readonly<Record<string, string>>;

const emojiMap: EmojiTable = Object.fromEntries(
  STANDARD.map((name) => [`[/${name}]`, `${emojiBaseUrl}/newfile/consult/imgaudio/images/emoji/${name}.png`]),
);

const customEmojiMap: EmojiTable = Object.fromEntries(
  SERVICE.map((name, index) => [
    `[/${name}_kf]`,
    `${serviceEmojiBaseUrl}/newfile/kf_emoji/images/manage/${index + 1}.png`,
  ]),
);

const emojiList: readonly EmojiTable[] = Object.entries(emojiMap).map(([token, address]) => ({
  [token]: address,
}));

/** From token to picture. The panel offers the standard ones; the custom ones come from customer service. */
export const ChatEmojiTables = { emojiList, emojiMap, customEmojiMap };
