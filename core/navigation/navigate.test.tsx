import { act } from '@testing-library/react-native';
import { closeScreen, navigateTo, openRoutes, pushScreen, replaceScreen } from '#/core/navigation/navigate';
import { renderApp } from '#/testing/renderApp';

const names = () => openRoutes().map(({ name }) => name);

async function openChats() {
  const app = await renderApp();
  act(() => {
    pushScreen('RobotChat', { goodsNum: 'G1', userId: 'u' });
    pushScreen('RobotChat', { goodsNum: 'G2' });
    pushScreen('HelperCenter');
  });
  return app;
}

test('goes back to the latest open route of that name, which keeps its parameters', async () => {
  const app = await openChats();
  act(() => navigateTo('RobotChat'));
  expect(app.routes().slice(1)).toMatchObject([
    { params: { goodsNum: 'G1' } },
    { params: { goodsNum: 'G2' } },
  ]);
});

test('with a test, goes back only to the route that passes it', async () => {
  const app = await openChats();
  const toChat = (goodsNum: string) =>
    act(() => navigateTo('RobotChat', { goodsNum }, (open) => open?.goodsNum === goodsNum));

  toChat('G1');
  expect(app.routes().slice(1)).toEqual([{ name: 'RobotChat', params: { goodsNum: 'G1' } }]);
  toChat('G3');
  expect(names()).toEqual(['Tabbar', 'RobotChat', 'RobotChat']);
});

test('reaches a tab from any screen, every time', async () => {
  const app = await openChats();
  await app.navigate('Buy', { property: '账号' });
  await app.expectRoute('Buy', { property: '账号' });
  expect(names()).toEqual(['Tabbar']);
  await app.navigate('Home');
  await app.navigate('Buy');
  await app.expectRoute('Buy');
});

test('replaces and closes the screen that is named, not the one on top', async () => {
  await openChats();
  const [, first = '', second = ''] = openRoutes().map(({ key }) => key);

  act(() => replaceScreen(first, 'NoticeList'));
  act(() => closeScreen(second));
  expect(names()).toEqual(['Tabbar', 'NoticeList', 'HelperCenter']);

  act(() => replaceScreen(first, 'CallCenter'));
  act(() => closeScreen(second));
  expect(names()).toEqual(['Tabbar', 'NoticeList', 'HelperCenter']);
});
