import type { Hub } from '#/sandbox/hubs/hub';
import { pushHub } from '#/sandbox/hubs/push';

export const hubs: Hub[] = [
  // One line for each hub.
  pushHub,
];
