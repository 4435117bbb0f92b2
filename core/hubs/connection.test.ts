import { crashReporter } from '#/core/platform/crashReporter';
import '#/testing/sandbox';
import { createHubConnection } from './connection';

test('a value that arrives encoded is not encoded again', async () => {
  const query = { userToken: 'a%2Bb%3D', chatToken: 'a+b=', dialogId: '100%' };
  const connection = await createHubConnection({ origin: 'https://hub.example', query });
  expect(connection.baseUrl).toMatch(/\?userToken=a%2Bb%3D&chatToken=a%2Bb%3D&dialogId=100%25$/);
});

test('if SignalR fails to load, that is reported, and the next connection loads it again', async () => {
  const captureException = jest.fn();
  crashReporter.attach({ captureException });
  const connect = () => createHubConnection({ origin: 'https://hub.example', query: {} });

  jest.doMock('@microsoft/signalr', () => {
    throw new Error('offline');
  });
  await expect(connect()).rejects.toThrow('offline');
  expect(captureException.mock.calls).toEqual([[new Error('offline')]]);

  jest.dontMock('@microsoft/signalr');
  await expect(connect()).resolves.toMatchObject({ state: 'Disconnected' });
});
