import { device } from '#/core/platform/device';
import { getHtmlData } from '#/core/text/html';

export const promptLineHeight = () => (device.os === 'android' ? 20 : 21);

/** The prompt for a one-line strip, where lists have no numbers or bullets. */
export const stripHtmlOf = (prompt: string) =>
  getHtmlData(prompt).replace(/<(\/?)(?:[ou]l|li)(?=[\s>])/gi, '<$1div');
