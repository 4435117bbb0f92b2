import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { NavigationMenusSelectMineNoti } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { unreadStore } from '#/core/unread/unreadStore';
import { render } from '#/testing/render';
import { renderApp } from '#/testing/renderApp';
import { button } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { CommonNavigationSearch } from './CommonNavigationSearch';
import { HeaderMenu } from './HeaderMenu';
import { MENU_ENTRIES } from './menuEntries';

test('120 unread show as 99 on the button and whole in the menu, whose entries act after it has closed', async () => {
  jest.useFakeTimers();
  const listener = jest.fn();
  const stop = appEvents.on(NavigationMenusSelectMineNoti, listener);
  render(<HeaderMenu />);
  await act(() =>
    unreadStore.replace([
      { BusinessId: 'a', Count: 100 },
      { BusinessId: 'b', Count: 20 },
    ]),
  );
  expect(within(button('更多')).getByText('99')).toBeOnTheScreen();

  fireEvent.press(button('更多'));
  expect(within(screen.getByRole('menuitem', { name: '订单留言' })).getByText('120')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('menuitem', { name: '个人中心' }));
  expect(screen.queryByRole('menuitem')).toBeNull();
  expect(listener).not.toHaveBeenCalled();
  await passTime(500);
  expect(listener).toHaveBeenCalledTimes(1);
  stop();
});

test.each([
  ['首页', 'buyer', 'Home'],
  ['我要买', 'buyer', 'Buy'],
  ['我要卖', 'seller', 'Sell'],
  ['订单留言', 'buyer', 'Message'],
  ['个人中心', 'buyer', 'Mine'],
  ['咨询客服', 'buyer', 'RobotChat'],
] as const)('from a deep screen %s takes the %s to %s', async (label, account, route) => {
  const app = await renderApp({ account, route: 'CdkExchange' });
  await act(async () => MENU_ENTRIES.find((entry) => entry.label === label)?.open());
  await app.expectRoute(route);
});

test('the search bar clears in order, and searches once for two quick presses', () => {
  const log: string[] = [];
  render(
    <CommonNavigationSearch
      content="剑"
      backClick={() => log.push('back')}
      searchClick={(text) => log.push(`search ${text}`)}
      onChangeSearchText={(text) => log.push(`change ${text}`)}
      onClearSearchText={() => log.push('clear')}
    />,
  );
  fireEvent.press(button('清除'));
  fireEvent.changeText(screen.getByPlaceholderText('请输入商品编号或商品关键字'), ' 盾 ');
  fireEvent.press(button('搜索'));
  fireEvent.press(button('搜索'));
  expect(log).toEqual(['change ', 'clear', 'change  盾 ', 'search 盾']);
});
