import { act } from '@testing-library/react-native';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

/** Does something outside the app's screens, and lets what follows from it arrive. */
export async function run(step: () => unknown) {
  await act(async () => void step());
  await settle();
}

export const buyerId = () => sandbox.world.users.named('buyer').id;

/** Fires an event of the IM hub at every connection of the demo buyer. */
export const fire = (event: string, payload: object = {}) =>
  run(() => sandbox.world.connections.send('im', buyerId(), event, payload));

export const connectionCount = () => sandbox.world.connections.of('im', buyerId()).length;

export const pushConnections = () => sandbox.world.connections.of('push', buyerId());
