import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import type { InsuranceConfig } from '#/core/api/bx/insurance';
import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { FormFundArrived } from './FormFundArrived';
import { FormInsurance } from './FormInsurance';
import { FormOptionsWithSwitcher } from './FormOptionsWithSwitcher';
import { FormSwitcher } from './FormSwitcher';
import { toInsuranceRow } from './insuranceRows';

const plan = (details: Partial<InsuranceConfig>): InsuranceConfig => ({
  ConfigurationId: 'a',
  InsuranceCompany: 200,
  InsuranceTime: 30,
  CustomConfigName: '安心保',
  Rate: 1,
  LossRate: 100,
  HighestAmount: 500,
  LowestAmount: 100,
  LowestPremium: 0,
  DiscountRate: 10,
  ...details,
});

beforeEach(() => jest.useFakeTimers());

test.each([
  [1000, { Rate: 1.5, DiscountRate: 8 }, '30天服务期', '7.50', { badge: '8折', before: '9.38' }],
  [333.33, { InsuranceCompany: 202, InsuranceTime: 365 }, '永久包赔', '3.34', undefined],
  [
    50,
    { Rate: 2, LowestPremium: 3, DiscountRate: 8 },
    '30天服务期',
    '3.00',
    { badge: '8折', before: '1.25' },
  ],
  [100, { InsuranceCompany: 201, DiscountRate: 0 }, '安心保', '1.00', undefined],
])('insuring %d with %o', (price, details, name, premium, discount) => {
  expect(toInsuranceRow(plan(details), price)).toMatchObject({ name, premium, discount });
});

test('the chosen insurance follows the price until the price is too low for it', () => {
  function Host({ price }: { price: number }) {
    // A new object on every report, as a screen would store it.
    const [choice, setChoice] = useState<{ id: string | null; premium?: string }>({ id: null });
    return (
      <>
        <FormInsurance
          insuranceList={[plan({})]}
          totalPrice={price}
          selectedInsuranceId={choice.id}
          onCompletion={(id, premium) => setChoice({ id, premium })}
        />
        <Text>{`保费${choice.premium ?? '无'}`}</Text>
      </>
    );
  }
  render(<Host price={300} />);
  tap('checkbox', /30天/);
  tap('checkbox', /30天/);
  expect(screen.getByText('保费无')).toBeOnTheScreen();
  tap('checkbox', /30天/);
  screen.rerender(<Host price={100} />);
  expect(screen.getByText('保费1.00')).toBeOnTheScreen();
  screen.rerender(<Host price={99} />);
  expect(screen.getByText('保费无')).toBeOnTheScreen();
  expect(screen.queryByText('交易安全险')).toBeNull();
});

test('forced and read-only switches report nothing; only the plain row shows a forced one on', () => {
  const switcherChanged = jest.fn();
  render(
    <>
      <FormSwitcher title="押金赔付" forceState deposit={12.5} switcherChanged={switcherChanged} />
      <FormSwitcher title="截图认证" editable={false} serviceFee={0} switcherChanged={switcherChanged} />
      <FormOptionsWithSwitcher title="安全保障" forceState switcherChanged={switcherChanged} />
    </>,
  );
  for (const each of screen.getAllByRole('switch')) fireEvent.press(each);
  expect(switcherChanged).not.toHaveBeenCalled();
  expect(screen.getByRole('switch', { checked: true })).toHaveAccessibleName('押金赔付');
  expect(screen.getByText('押金12.50元/件')).toBeOnTheScreen();
  expect(screen.getAllByText('该游戏提供免费截图服务')).toHaveLength(1);
});

test('a switch turns at once, and follows its owner again when that changes', () => {
  const switcherChanged = jest.fn();
  const row = (open: boolean) => (
    <FormSwitcher title="允许求降价" open={open} switcherChanged={switcherChanged} />
  );
  render(row(false));
  tap('switch', '允许求降价');
  expect(switcherChanged.mock.calls).toEqual([[true]]);
  expect(screen.getByRole('switch')).toBeChecked();
  screen.rerender(row(true));
  screen.rerender(row(false));
  expect(screen.getByRole('switch')).not.toBeChecked();
});

test.each([
  ['延迟7天', '资金延迟7天'],
  ['交易成功后资金延迟7天到账', '交易成功后资金延迟7天到账'],
])('the period "%s" is summed up as "%s"', (period, summary) => {
  render(<FormOptionsWithSwitcher title="安全保障" open dataSource={[period]} defaultIndex={0} />);
  expect(screen.getAllByText(/^(交易成功后)?资金/).map(({ props }) => props.children)).toContain(summary);
  expect(screen.queryByText(/资金.*资金/)).toBeNull();
});

test('a period that the owner does not store falls back at the next redraw', () => {
  const row = (open: boolean) => (
    <FormOptionsWithSwitcher
      title="安全保障"
      open={open}
      dataSource={['延迟7天', '延迟15天']}
      defaultIndex={0}
    />
  );
  render(row(false));
  tap('switch', '安全保障');
  tap('radio', '延迟15天');
  expect(screen.getByText('资金延迟15天')).toBeOnTheScreen();
  screen.rerender(row(true));
  expect(screen.getByText('资金延迟7天')).toBeOnTheScreen();
});

test('the fund arrival leaves the choice to its owner, and names the card or its loss', () => {
  const handlers = { onCompleteSelect: jest.fn(), onPressMore: jest.fn() };
  render(<FormFundArrived defaultIndex={0} {...handlers} />);
  tap('radio', '我的银行卡');
  expect(handlers.onCompleteSelect).toHaveBeenCalledWith(1, '我的银行卡');
  expect(screen.queryByText('我的银行卡')).toBeNull();

  screen.rerender(<FormFundArrived defaultIndex={1} {...handlers} />);
  tap('button', /已被删除/);
  screen.rerender(
    <FormFundArrived
      defaultIndex={1}
      card={{ BankName: '支付宝', CardNumber: 'me@mail.test' }}
      canChangeCard
      {...handlers}
    />,
  );
  fireEvent.press(screen.getByText('支付宝 **** @mail.test'));
  expect(handlers.onPressMore).toHaveBeenCalledTimes(1);
});
