/*
 * Throws errors, a string and a plain object at the reporter and examines what an attached client
 * receives.
 */
import { inspect } from 'node:util';
import { crashReporter } from './crashReporter';

test.each([
  [
    new Error('Cannot reach wss://push.example.com/corsnew?userToken=SECRET&source=web just now. Why?'),
    'Cannot reach wss://push.example.com/corsnew just now. Why?',
  ],
  [Object.assign(new Error('401 for Bearer SECRET'), { body: 'SECRET' }), '401 for Bearer [removed]'],
  ['GET /Api/X?&Token=SECRET', 'GET /Api/X'],
  [{ params: { token: 'SECRET' } }, '[object Object]'],
])('a report keeps its story and loses its secrets (%#)', (thrown, message) => {
  const captureException = jest.fn();
  // Needed first, as nothing is sent without a client.
  crashReporter.attach({ captureException });
  crashReporter.captureException(thrown);

  expect(captureException).toHaveBeenCalledWith(new Error(message));
  // The comparison above doesn't look at added fields such as `body`, so the whole call is printed
  // and searched as well.
  expect(inspect(captureException.mock.calls)).not.toContain('SECRET');
});
