import { screen } from '@testing-library/react-native';
import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { growthApi } from '#/core/api/newuser/growth';
import { pointsApi } from '#/core/api/point/points';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, expectTexts, press } from '#/testing/steps';
import { settle } from '#/testing/time';

const TIME = '2023-05-06 07:08:09';

test.each([
  ['BalanceRecord', '1', ['失败']],
  ['DiamondRecord', '2', ['处理中', '失败']],
] as const)('%s signs its changes, and opens the remarks that need it', async (route, Classify, openable) => {
  const PageResult = [
    { ChangeMoney: 12.34567, LastMoney: 1, CurrentMoney: 13.35, State: '成功', CreateDate: TIME },
    { ChangeMoney: 5, LastMoney: 6, CurrentMoney: 1, State: '处理中' },
    { ChangeMoney: 7, LastMoney: 6, CurrentMoney: 6, State: '失败', Remark: '卡号有误' },
  ];
  sandbox.override(fundInfoApi.ledger, { data: { PageResult, TotalRecord: 3 } });
  await renderApp({ account: 'buyer', route });
  expectTexts('+12.35', '-5.00', '7.00', '2023-05-06 07:08', '没有更多了');
  expect(screen.getAllByRole('button', { name: /^(成功|处理中|失败)$/ })).toHaveLength(openable.length);

  await press('失败');
  expectTexts('卡号有误');
  await choose('tab', '所有记录');
  expect(screen.queryByText('卡号有误')).toBeNull();
  expect(sandbox.calls(fundInfoApi.ledger)[1]?.query).toEqual({
    PageIndex: '1',
    PageSize: '20',
    Classify,
    InOut: '0',
    Type: '0',
  });
});

test("a tab's rows stay until the next tab's have come, and a late answer is dropped", async () => {
  await renderApp({ account: 'buyer', route: 'IntegralRecord' });
  const release = sandbox.hold(pointsApi.ledger);
  await choose('tab', '获得积分');
  expectTexts('剩余1280');

  await choose('tab', '使用积分');
  release();
  await settle();
  expect(screen.getAllByText('积分抽奖')).not.toHaveLength(0);
  expect(screen.queryByText('每日签到')).toBeNull();
});

test('growth shows its own sign, and 0 as a gain', async () => {
  const PageResult = [{ GrowthValue: -30, DepositValue: 70, RecordTime: TIME }, { GrowthValue: 0 }];
  sandbox.override(growthApi.ledger, { data: { PageResult } });
  await renderApp({ account: 'buyer', route: 'GrowthRecord' });
  expectTexts('-30', '+0', '剩余70', '2023.05.06 07:08:09');
});

test('a frozen sum has no sign, and a full page leaves the list open', async () => {
  const PageResult = [{ Price: 12.34567, LType: '保证金', CreateDate: TIME }, ...Array(19).fill({})];
  sandbox.override(fundInfoApi.frozen, { data: { PageResult } });
  await renderApp({ account: 'buyer', route: 'FreezeMoneyList' });
  expectTexts('12.35', '保证金', '2023-05-06 07:08');
  expect(screen.queryByText('没有更多了')).toBeNull();
});
