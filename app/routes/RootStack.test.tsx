import { fireEvent, screen } from '@testing-library/react-native';
import { loadArea } from '#/app/routes/areas';
import type { Area, ScreenName } from '#/core/navigation/routes';
import { renderApp } from '#/testing/renderApp';

test.each<[string, Area, ScreenName]>([
  ['hides its header', 'pay', 'MyWallet'],
  ['forbids the back gesture', 'goods-detail', 'Error'],
  ['has white writing in its header', 'home', 'MyCollection'],
  ['is a modal', 'media', 'CheckpersionView'],
])(
  'a route without a screen says that it is not open, and can be left, even if it %s',
  async (_, area, name) => {
    const screens = await loadArea(area);
    delete screens[name];
    const app = await renderApp({ account: 'buyer', route: name });

    expect(screen.getByText('该功能暂未开放')).toBeOnTheScreen();
    fireEvent.press(screen.getByRole('button', { name: '返回' }));
    await app.expectRoute('Home');
  },
);

test.each([
  [{ title: '慕容听雪' }, '慕容听雪'],
  [{ title: '' }, '商品咨询'],
])('a titled route shows its parameter, or else its own title', async (given, title) => {
  const params = { shopNo: '', groupId: '', ...given };
  await renderApp({ account: 'buyer', route: 'ProductInquiryChat', params });
  expect(screen.getByRole('heading', { name: title })).toBeOnTheScreen();
});
