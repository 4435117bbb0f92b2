import { screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { SellerInfoCard } from './SellerInfoCard';

test.each([
  [10, '1个红心'],
  [11, '2个红心'],
  [150, '5个红心'],
  [151, '1个钻石'],
  ['300', '2个钻石'],
  [1501, '1个皇冠'],
  [200_001, '5个皇冠'],
  [null, '1个红心'],
  [undefined, undefined],
  [-1, undefined],
])('draws a reputation of %p as %p', async (SellerReputation, icons) => {
  await render(<SellerInfoCard sellerInfo={{ SellerReputation, SelfdataRate: '98.75' }} />);
  expect(screen.queryByRole('img')?.props['aria-label']).toBe(icons);
  expect(screen.getByText('98.8%')).toBeOnTheScreen();
});
