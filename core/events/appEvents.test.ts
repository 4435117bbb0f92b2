import { crashReporter } from '#/core/platform/crashReporter';
import { appEvents } from './appEvents';

test('a listener that throws is reported and holds up nobody; one removed meanwhile hears nothing', () => {
  const [captureException, removed, last] = [jest.fn(), jest.fn(), jest.fn()];
  crashReporter.attach({ captureException });
  appEvents.on('OrderPaySuccess', () => {
    unsubscribe();
    throw new Error('broken');
  });
  const unsubscribe = appEvents.on('OrderPaySuccess', removed);
  appEvents.on('OrderPaySuccess', last);

  appEvents.emit('OrderPaySuccess', '');
  expect(last.mock.calls).toEqual([['']]);
  expect(removed).not.toHaveBeenCalled();
  expect(captureException).toHaveBeenCalledWith(new Error('broken'));
});
