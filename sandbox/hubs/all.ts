import type { Hub } from '#/sandbox/hubs/hub';
import { imHub } from '#/sandbox/hubs/im';
import { pushHub } from '#/sandbox/hubs/push';

/**
 * Every hub.
 * Each has one import above and one line below.
 */
export const hubs: Hub[] = [
  // Keep to one entry a line.
  pushHub,
  imHub,
];
