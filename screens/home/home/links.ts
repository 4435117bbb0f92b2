import type { AdvertRow } from '#/core/api/da/adverts';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { decodeLink } from '#/core/links/decodeLink';
import { onHomeModuleClick } from '#/core/reports/retentionChecker';

export function openFromHome(url: string | undefined) {
  void CommonURLHandler.openURL(url);
  onHomeModuleClick();
}

export const openAdvert = ({ ExendInfo }: AdvertRow) => openFromHome(decodeLink(ExendInfo));

export const advertPicture = ({ ImgUrl }: AdvertRow) => ImgUrl && `${ImgUrl}?x-oss-process=image/format,webp`;
