import { crashReporter } from '#/core/platform/crashReporter';
import { appEvents } from './appEvents';

test('a listener that throws is reported and does not stop the others; one removed meanwhile is not called', () => {
  const [captureException, removed, last] = [jest.fn(), jest.fn(), jest.fn()];
  crashReporter.attach({ captureException });
  appEvents.on('PayOrderCharged', () => {
    unsubscribe();
    throw new Error('broken');
  });
  const unsubscribe = appEvents.on('PayOrderCharged', removed);
  appEvents.on('PayOrderCharged', last);

  appEvents.emit('PayOrderCharged', 'P1');
  expect(last.mock.calls).toEqual([['P1']]);
  expect(removed).not.toHaveBeenCalled();
  expect(captureException).toHaveBeenCalledWith(new Error('broken'));
});
