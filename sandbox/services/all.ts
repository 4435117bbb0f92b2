import type { Route } from '#/sandbox/gateway/handlers';

export const services: Route[][] = [
  // One line for each resource.
];
