import { act, renderHook } from '@testing-library/react-native';
import { type IsStillThere, useSubmitLock } from '#/core/hooks/useSubmitLock';
import { closeScreen, openRoutes, replaceScreen } from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';

test('a lock tells its action whether the screen of the press is in front', async () => {
  const app = await renderApp();
  const { result } = renderHook(() =>
    useSubmitLock((isStillThere, note: (test: IsStillThere) => void) => note(isStillThere)),
  );
  let isStillThere = () => false;
  const press = () =>
    act(() =>
      result.current((test) => {
        isStillThere = test;
      }),
    );

  await press();
  expect(isStillThere()).toBe(true);
  await app.navigate('Mine');
  expect(isStillThere()).toBe(false);
  await app.navigate('Home');
  expect(isStillThere()).toBe(true);

  await app.navigate('CdkExchange');
  await press();
  await app.navigate('Login');
  expect(isStillThere()).toBe(false);
  act(() => closeScreen(openRoutes().at(-1)?.key ?? ''));
  expect(isStillThere()).toBe(true);
  act(() => replaceScreen(openRoutes().at(-1)?.key ?? '', 'CdkExchange'));
  expect(isStillThere()).toBe(false);
});
