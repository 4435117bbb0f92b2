import { act } from '@testing-library/react-native';
import {
  closeScreen,
  navigateTo,
  openRoutes,
  pushScreen,
  replaceScreen,
  returnBelow,
} from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';

const names = () => openRoutes().map(({ name }) => name);

async function openPages() {
  const app = await renderApp();
  act(() => {
    pushScreen('webView', { content: 'one', title: '甲' });
    pushScreen('webView', { content: 'two' });
    pushScreen('CdkExchange');
  });
  return app;
}

test('goes back to the latest open route of that name, which keeps its parameters', async () => {
  const app = await openPages();
  act(() => navigateTo('webView'));
  expect(app.routes().slice(1)).toMatchObject([
    { params: { content: 'one' } },
    { params: { content: 'two' } },
  ]);
});

test('with a test, goes back only to the route that passes it', async () => {
  const app = await openPages();
  const toPage = (content: string) =>
    act(() => navigateTo('webView', { content }, (open) => open?.content === content));

  toPage('one');
  expect(app.routes().slice(1)).toEqual([{ name: 'webView', params: { content: 'one' } }]);
  toPage('three');
  expect(names()).toEqual(['Tabbar', 'webView', 'webView']);
});

test('goes back one screen only to the route that lies there', async () => {
  await openPages();
  const back = (content: string) =>
    act(() => void returnBelow('webView', (open) => open?.content === content));
  back('one');
  expect(names()).toHaveLength(4);
  back('two');
  back('two');
  expect(names()).toEqual(['Tabbar', 'webView', 'webView']);
});

test('reaches a tab from any screen, every time', async () => {
  const app = await openPages();
  await app.navigate('Buy', { property: '账号' });
  await app.expectRoute('Buy', { property: '账号' });
  expect(names()).toEqual(['Tabbar']);
  await app.navigate('Home');
  await app.navigate('Buy');
  await app.expectRoute('Buy');
});

test('replaces and closes the screen that is named, not the one on top', async () => {
  await openPages();
  const [, first = '', second = ''] = openRoutes().map(({ key }) => key);

  act(() => replaceScreen(first, 'ShowBindBanKResult'));
  act(() => closeScreen(second));
  expect(names()).toEqual(['Tabbar', 'ShowBindBanKResult', 'CdkExchange']);

  act(() => replaceScreen(first, 'FindPassword'));
  act(() => closeScreen(second));
  expect(names()).toEqual(['Tabbar', 'ShowBindBanKResult', 'CdkExchange']);
});
