import { fireEvent, screen } from '@testing-library/react-native';
import { receiveRolesApi } from '#/core/api/order/receiveRoles';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

test('a refused deletion leaves a long list as it was', async () => {
  await renderApp({ account: 'buyer', route: 'ReceiveRoleManger' });
  const [remove] = screen.getAllByRole('button', { name: /^删除/ }) as [never];
  fireEvent(remove, 'momentumScrollBegin');
  fireEvent(remove, 'endReached');
  await settle();

  sandbox.override(receiveRolesApi.remove, { code: 1, message: '操作失败' });
  fireEvent.press(remove);
  await settle();
  expect(sandbox.calls(receiveRolesApi.remove)).toHaveLength(1);
  expect(sandbox.calls(receiveRolesApi.list).map(({ query }) => query.PageIndex)).toEqual(['1', '2']);
});
