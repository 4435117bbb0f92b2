import { fireEvent, screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { CustomerListView } from './CustomerListView';

const PAGES = [
  [
    { Id: 'a', Name: '小鹿', ServiceStar: 5, ServiceFee: 2.5 },
    { Id: 'b', Name: '阿岚', ServiceFee: 1, IsBusy: true },
  ],
  [{ Id: 'c', Name: '青禾', ServiceStar: 4, ServiceFee: 0 }],
];
const QUEUE = '您可继续购买，当有空闲客服时自动为您分配';

const agent = (name: string) => screen.getByRole('radio', { name: new RegExp(name) });
const claimPrivilege = () => fireEvent.press(screen.getByRole('button', { name: '使用特权' }));

test('one free agent is chosen across the pages, and reported at every tap', () => {
  const selectCurrent = jest.fn();
  render(<CustomerListView fzList={PAGES} selectCurrent={selectCurrent} />);
  for (const name of ['小鹿', '阿岚', '青禾', '青禾']) fireEvent.press(agent(name));

  expect(selectCurrent.mock.calls).toEqual([
    ['a', 2.5],
    ['c', 0],
    ['c', 0],
  ]);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('青禾服务费¥0.00');
  expect(screen.getByLabelText('5星')).toBeOnTheScreen();
  expect(screen.getByLabelText('第1页，共2页')).toBeOnTheScreen();
});

test('the privilege frees every agent, until the host draws the card again', () => {
  const card = (num: number) => <CustomerListView fzList={PAGES} allCustomerBusy tq level="钻石" num={num} />;
  render(card(7));
  expect(screen.getByText('您是钻石会员，拥有客服优先特权')).toBeOnTheScreen();
  claimPrivilege();
  expect(agent('阿岚')).toBeEnabled();

  screen.rerender(card(6));
  expect(screen.queryAllByRole('radio')).toEqual([]);
  expect(screen.getByRole('button', { name: '使用特权' })).toBeOnTheScreen();
});

test('without agents the privilege ends in the queue, above the notice of maintenance', () => {
  render(<CustomerListView fzList={[]} allCustomerBusy isWeihu tq num={7} />);
  expect(screen.queryByText(QUEUE)).toBeNull();
  claimPrivilege();

  expect(screen.getByText(QUEUE)).toBeOnTheScreen();
  expect(screen.getByText('游戏正在维护中，暂时无法选择客服')).toBeOnTheScreen();
});
