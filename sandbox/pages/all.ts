import { guardedPicture, pictureHost } from '#/sandbox/pages/pictures';
import type { Site } from '#/sandbox/pages/site';

export const sites: Site[] = [
  // One line for each site.
  pictureHost,
  guardedPicture,
];
