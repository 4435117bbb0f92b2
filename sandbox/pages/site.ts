import type { Hono } from 'hono';
import type { World } from '#/sandbox/world/world';

export interface SiteEnv {
  Bindings: {
    world: World;
    /** The path under the site's host, by which its routes are matched. */
    path: string;
    /** Maps a sandbox address to one that this request's browser can reach. Use it for every link. */
    reachable: (url: string) => string;
  };
}

export interface Site {
  /** The first label of its host: "m" is https://m.velmora.test. */
  host: string;
  routes: (app: Hono<SiteEnv>) => void;
}

/** Adds pages or files to a host. Several sites may share one, a service's host included. */
export const site = (host: string, routes: Site['routes']): Site => ({ host, routes });
