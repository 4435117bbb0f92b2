import { join, resolve } from 'node:path';

export const ROOT = resolve(__dirname, '../..');

/** A path in the folder for all that the scripts generate. It can be deleted at any time. */
export const cachePath = (...parts: string[]) => join(ROOT, '.cache', ...parts);

export const SANDBOX_APP = cachePath('web');
export const TOUR_SHOTS = cachePath('tour');
export const SOAK_SURVEY = cachePath('soak-survey');
