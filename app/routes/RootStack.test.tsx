import { screen } from '@testing-library/react-native';
import { renderApp } from '#/testing/renderApp';

test.each([
  [{ title: '慕容听雪' }, '慕容听雪'],
  [{ title: '' }, '商品咨询'],
])('a titled route shows its parameter, or else its own title', async (given, title) => {
  const params = { shopNo: '', groupId: '', ...given };
  await renderApp({ account: 'buyer', route: 'ProductInquiryChat', params });
  expect(screen.getByRole('heading', { name: title })).toBeOnTheScreen();
});
