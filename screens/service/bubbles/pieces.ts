import { ChatEmojiTables } from '#/core/chat/ChatEmojiTables';
import { emojiAddress, type Token, tokenize } from '#/core/chat/tokenize';
import { messageDetailsHost } from '#/core/constants/settings';
import { htmlDecode, withoutTags } from '#/core/text/html';

export type Piece =
  | { kind: 'text' | 'link'; text: string }
  | { kind: 'emoji'; text: string; address: string; size: number }
  | { kind: 'pictures'; addresses: string[] };

const EMOJI_SIZE = 21;
/** Customer service's emoji are larger, since they are small drawings with words. */
const SERVICE_EMOJI_SIZE = 128;

const PICTURE_FILE = /\.(?:jpe?g|png|gif|webp|bmp|svg)(?:\?.*)?$/i;
const MESSAGE_DETAILS = `${messageDetailsHost}/Api/Customer/MessageDetails`.toLowerCase();

export const isPictureAddress = (address: string) =>
  PICTURE_FILE.test(address) || address.toLowerCase().includes(MESSAGE_DETAILS);

function toPieces({ kind, text }: Token): Piece[] {
  if (kind === 'emoji') {
    const address = emojiAddress(text);
    const size = text in ChatEmojiTables.emojiMap ? EMOJI_SIZE : SERVICE_EMOJI_SIZE;
    return address ? [{ kind, text, address, size }] : [];
  }
  if (kind !== 'address') return [{ kind: 'text', text }];
  // URLs may contain commas, so a list of pictures arrives as one token. Split it before each scheme.
  return isPictureAddress(text)
    ? [{ kind: 'pictures', addresses: text.split(/,+(?=https?:)/i) }]
    : [{ kind: 'link', text }];
}

/** Adds line breaks to a text next to pictures, which are on lines of their own. */
function besidePictures(piece: Piece, index: number, pieces: Piece[]): Piece {
  if (piece.kind !== 'text') return piece;
  const isAfter = pieces[index - 1]?.kind === 'pictures';
  const isBefore = pieces[index + 1]?.kind === 'pictures';
  const text = isAfter ? `\n${piece.text.trimStart()}` : piece.text;
  return { ...piece, text: isBefore ? `${text.trimEnd()}\n` : text };
}

/** What a plain message shows, in order. */
export const piecesOf = (content: string): Piece[] =>
  tokenize(withoutTags(htmlDecode(content)), ['emoji', 'address'])
    .flatMap(toPieces)
    .map(besidePictures);
