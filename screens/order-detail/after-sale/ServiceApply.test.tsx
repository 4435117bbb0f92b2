import { screen } from '@testing-library/react-native';
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { uploadApi } from '#/core/api/upload/upload';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { button, fill, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

type Opener = 'BuyerOrderDetial' | 'OrderServiceChatDetail';

async function openFilled(route: Opener = 'BuyerOrderDetial') {
  jest.useFakeTimers();
  const app = await renderApp({
    account: 'buyer',
    route,
    params: orderChatParams(ORDERS.commented),
  });
  await press('申请售后');
  fill('标题', '  ');
  fill('描述', '强化等级少了两级');
  expect(screen.getByText('2/80')).toBeOnTheScreen();
  expect(button('提交')).toBeDisabled();
  fill('标题', '与描述不符');
  return app;
}

test("at most six pictures are sent, and the chat takes the screen's place after a while", async () => {
  const app = await openFilled();
  for (let count = 0; count < 6; count += 1) await press('上传截图');
  expect(screen.getAllByRole('button', { name: /^查看第\d张截图$/ })).toHaveLength(6);
  expect(screen.queryByRole('button', { name: '上传截图' })).toBeNull();
  await press('删除第2张截图');
  expect(button('上传截图')).toBeOnTheScreen();
  expect(sandbox.calls(uploadApi.deleteFile)).toHaveLength(1);

  await press('提交');
  await passTime(2000);
  await press('提交');
  await app.expectRoute('ServiceApply');
  await passTime(500);

  expect(app.routeNames()).toEqual(['Tabbar', 'BuyerOrderDetial', 'AfterOrderChatDetail']);
  expect(sandbox.calls(serviceInfoApi.create)).toMatchObject([
    { body: { Title: '与描述不符', Mobile: '', ImageList: Array(5).fill(expect.any(String)) } },
  ]);
});

test('a press that waits for a picture sends what has been written meanwhile', async () => {
  await openFilled();
  const release = sandbox.hold(uploadApi.uploadFile);
  await press('上传截图');
  await press('提交');
  fill('描述', '强化等级少了三级');
  release();
  await passTime(0);
  expect(sandbox.calls(serviceInfoApi.create)).toMatchObject([
    { body: { Desc: '强化等级少了三级', ImageList: [expect.any(String)] } },
  ]);
});

test('when the chat of a filed case does not open, the button tries that again and files no second case', async () => {
  const app = await openFilled();
  sandbox.override(serviceInfoApi.batch, { drop: true });
  await press('提交');
  await passTime(2500);
  await app.expectRoute('ServiceApply');

  sandbox.override(serviceInfoApi.batch, { delayMs: 0 });
  await press('提交');
  await app.expectRoute('AfterOrderChatDetail', { orderId: ORDERS.commented });
  expect(sandbox.calls(serviceInfoApi.create)).toHaveLength(1);
});

test('an application whose answer was lost leads to the case that it has opened', async () => {
  const app = await openFilled();
  sandbox.override(serviceInfoApi.create, { loseAnswer: true, times: 1 });
  await press('提交');
  await press('提交');
  await passTime(2500);
  await app.expectRoute('AfterOrderChatDetail', { orderId: ORDERS.commented });
  expect(sandbox.calls(serviceInfoApi.create)).toHaveLength(1);
});

test.each<Opener>(['BuyerOrderDetial', 'OrderServiceChatDetail'])(
  "the new case's chat has the goods' picture after an application from %s",
  async (route) => {
    const app = await openFilled(route);
    await press('提交');
    await passTime(2500);
    await app.expectRoute('AfterOrderChatDetail', { gameIcon: GAMES.flagship.Icon });
  },
);

test('a press that waits for an endless upload continues once the upload is cancelled', async () => {
  await openFilled();
  launchImageLibraryAsync.mockReturnValueOnce(new Promise(() => {}));
  await press('上传截图');
  await press('提交');
  expect(sandbox.calls(serviceInfoApi.create)).toEqual([]);
  await press('取消上传第1张截图');
  await passTime(500);
  expect(sandbox.calls(serviceInfoApi.create)).toMatchObject([{ body: { ImageList: [] } }]);
});
