import { device } from '#/core/platform/device';
import { getHtmlData } from '#/core/text/html';

export const promptLineHeight = () => (device.os === 'android' ? 20 : 21);

/** For the one-line strip, in which lists lose their numbers and bullets. */
export const stripHtmlOf = (prompt: string) =>
  getHtmlData(prompt).replace(/<(\/?)(?:[ou]l|li)(?=[\s>])/gi, '<$1div');
