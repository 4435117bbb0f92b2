import { agreements } from '#/sandbox/pages/agreements';
import { bank } from '#/sandbox/pages/bank';
import { captchaPage } from '#/sandbox/pages/captcha';
import { certificatePictures } from '#/sandbox/pages/certificate';
import { contractPage } from '#/sandbox/pages/contract';
import { desktopSite } from '#/sandbox/pages/desktopSite';
import { faceCheckPage } from '#/sandbox/pages/faceCheck';
import { carrierPage, identityPage, qqPage, weChatPage } from '#/sandbox/pages/loginParties';
import { mobileSite, partnerSite } from '#/sandbox/pages/mobile-site/mobileSite';
import { alipayPayer, huabeiPayer, weChatCodes } from '#/sandbox/pages/payers';
import { guardedPicture, pictureHost } from '#/sandbox/pages/pictures';
import type { Site } from '#/sandbox/pages/site';

/**
 * Every site of pages or files.
 * Each has one import above and one line below.
 */
export const sites: Site[] = [
  // Keep to one entry a line.
  pictureHost,
  guardedPicture,
  certificatePictures,
  agreements,
  desktopSite,
  mobileSite,
  partnerSite,
  faceCheckPage,
  captchaPage,
  bank,
  alipayPayer,
  huabeiPayer,
  weChatCodes,
  qqPage,
  weChatPage,
  carrierPage,
  identityPage,
  contractPage,
];
