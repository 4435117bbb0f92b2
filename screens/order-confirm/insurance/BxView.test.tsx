import { screen } from '@testing-library/react-native';
import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { BxView } from '#/screens/order-confirm/insurance/BxView';
import { render } from '#/testing/render';

const plan = (details: Partial<InsuranceConfig>): InsuranceConfig => ({
  ConfigurationId: 'bx',
  InsuranceCompany: 200,
  InsuranceTime: 364,
  CustomConfigName: '安心保',
  Rate: 1.5,
  LossRate: 100,
  HighestAmount: 5000,
  LowestAmount: 10_000,
  LowestPremium: 0,
  DiscountRate: 5,
  ...details,
});

const show = (dataSource: InsuranceConfig[], totalPrice: number) =>
  render(
    <BxView
      title="交易安全险"
      visible
      dataSource={dataSource}
      totalPrice={totalPrice}
      selected={undefined}
    />,
  );

test('each insurer names and caps its plans in its own way', async () => {
  await show(
    [
      plan({}),
      plan({ InsuranceCompany: 202, InsuranceTime: 365, LowestPremium: 80 }),
      plan({ InsuranceCompany: 201 }),
    ],
    10_000,
  );

  const [period, permanent, uncapped] = screen.getAllByRole('checkbox');
  expect(period).toHaveTextContent('364天服务期¥ 75.00赔100% | 赔付：¥5000.00');
  expect(permanent).toHaveTextContent('永久包赔¥ 80.00赔100% | 赔付：¥5000.00');
  expect(uncapped).toHaveTextContent('安心保¥ 75.00赔100% | 赔付：¥10000.00');
});

test('there is no card one cent below the lowest amount', async () => {
  await show([plan({})], 9999.99);
  expect(screen.queryByText('交易安全险')).toBeNull();
});
