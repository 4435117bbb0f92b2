import { act } from '@testing-library/react-native';
import {
  closeScreen,
  endFlowAt,
  navigateTo,
  openRoutes,
  popToTop,
  pushScreen,
  replaceScreen,
  returnBelow,
  returnOrPush,
  returnTo,
} from '#/core/navigation/navigate';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { renderApp } from '#/testing/renderApp';
import { fill } from '#/testing/steps';
import { settle } from '#/testing/time';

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

test('a flow that ends at a tab leads back to a form below once that has been begun', async () => {
  const app = await renderApp({ account: 'buyer' });
  const endAboveAppeal = () =>
    act(() => {
      pushScreen('CdkExchange');
      endFlowAt('Mine');
    });
  await app.navigate('PhoneAppeal');
  endAboveAppeal();
  expect(names()).toEqual(['Tabbar']);

  await app.navigate('PhoneAppeal');
  fill('手机换绑原因', '号码已停用');
  endAboveAppeal();
  expect(names()).toEqual(['Tabbar', 'PhoneAppeal']);
});

test('never goes back past a draft that the user does not see, nor past the one in front to open something', async () => {
  await renderApp({ account: 'buyer' });
  const goods = { shopNumber: GOODS.account, goodsVersion: 1 };
  const chat = { goodsNum: GOODS.account };
  const isAboutThese = (open?: { goodsNum?: string }) => open?.goodsNum === GOODS.account;
  act(() => {
    pushScreen('RobotChat', chat);
    pushScreen('OrdinaryOrderSure', goods);
  });
  await settle();
  act(() => returnOrPush('RobotChat', '', chat, isAboutThese));
  expect(names()).toEqual(['Tabbar', 'RobotChat', 'OrdinaryOrderSure', 'RobotChat']);

  act(() => {
    pushScreen('CdkExchange');
    popToTop();
  });
  expect(names()).toEqual(['Tabbar', 'RobotChat', 'OrdinaryOrderSure']);
  act(() => void returnTo('RobotChat'));
  expect(names()).toEqual(['Tabbar', 'RobotChat']);

  act(() => {
    pushScreen('webView', { url: 'https://m.velmora.test/#/publish_equipment_form?shopTypeId=1' });
    pushScreen('CdkExchange');
  });
  await settle();
  act(() => void returnTo('RobotChat'));
  expect(names()).toEqual(['Tabbar', 'RobotChat', 'webView', 'CdkExchange']);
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
