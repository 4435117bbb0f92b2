/*
 * Renders the hook with changing ids and reads the offered services twice after the change, before
 * and after the new list arrives.
 */
import { renderHook } from '@testing-library/react-native';
import { ADDED_SERVICES } from '#/sandbox/world/orders/extras';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';
import { useAddedServices } from './useAddedServices';

test('a service that the goods no longer offer goes at once, the others stay, and new ones come', async () => {
  await sandbox.signIn('buyer');
  const [first = '', second = '', third = ''] = ADDED_SERVICES.map(({ Id }) => Id);
  const { result, rerender } = renderHook(({ ids }: { ids: string[] }) => useAddedServices(ids, 100), {
    initialProps: { ids: [first, second] },
  });
  const offered = () => result.current.offered.map(({ Id }) => Id);
  await settle();
  expect(offered()).toEqual([first, second]);

  rerender({ ids: [second, third] });
  // Not settled yet: the hook filters the services it already knows by the new ids, so `third`
  // can't appear until its data has loaded.
  expect(offered()).toEqual([second]);
  await settle();
  expect(offered()).toEqual([second, third]);
});
