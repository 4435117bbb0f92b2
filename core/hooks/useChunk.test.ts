import { act, renderHook, waitFor } from '@testing-library/react-native';
import { crashReporter } from '#/core/platform/crashReporter';
import { chunk, useChunk } from './useChunk';

test('a chunk that fails to load is reported, can be asked for again, and is then at hand', async () => {
  const captureException = jest.fn();
  crashReporter.attach({ captureException });
  const module = { name: 'parser' };
  const parser = chunk(jest.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce(module));

  const { result } = renderHook(() => useChunk(parser));
  await waitFor(() => expect(result.current.hasFailed).toBe(true));
  expect(captureException.mock.calls).toEqual([[new Error('offline')]]);

  await act(async () => result.current.retry());
  expect(result.current).toMatchObject({ module, hasFailed: false });
  expect(renderHook(() => useChunk(parser)).result.current.module).toBe(module);
});
