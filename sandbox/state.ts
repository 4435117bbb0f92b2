import type { ServiceName } from '#/core/api/service';
import { createOverrides } from '#/sandbox/control/overrides';
import { createWorld } from '#/sandbox/world/world';

export interface Call {
  method: string;
  service: ServiceName;
  /** As it was sent, without the service's segment: "/Api/ShopDetail/Get". */
  path: string;
  query: Record<string, string | string[]>;
  body: unknown;
  /** The handle of the user whose child token came with it. */
  account?: string;
  /** The `ResultCode` it was answered with. */
  code?: number;
  /** No handler and no override answered it. */
  unserved?: true;
  /** What its handler threw. */
  error?: string;
}

/** Everything that a reset replaces. */
export const createState = () => ({
  world: createWorld(),
  calls: [] as Call[],
  overrides: createOverrides(),
});

export type State = ReturnType<typeof createState>;
