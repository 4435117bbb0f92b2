import { launchImageLibraryAsync } from 'expo-image-picker';
import { GoodsTypeProperty } from '#/core/api/game/goodsTypes';
import { preventionTipsApi } from '#/core/api/goods/preventionTips';
import { publishingApi } from '#/core/api/goods/publishing';
import { OrderDealType } from '#/core/api/order/codes';
import { sellerSettingsApi } from '#/core/api/order/sellerSettings';
import { uploadApi } from '#/core/api/upload/upload';
import { pushScreen } from '#/core/navigation/navigate';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { GOODS } from '#/sandbox/world/goods/seeds';
import { listenTo } from '#/testing/events';
import { run } from '#/testing/hub';
import { choiceOf } from '#/testing/publishing';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { choose, press } from '#/testing/steps';
import { passTime } from '#/testing/time';

const stored = { Url: expect.stringContaining('/art/') };

function pickPicture() {
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({
    canceled: false,
    assets: [{ uri: 'file:///picked.jpg', width: 1, height: 1 }],
  });
  return press('上传商品图片');
}

async function editGoods() {
  jest.useFakeTimers();
  sandbox.override(sellerSettingsApi.voiceNotify, { data: { HasPoppedUp: true } });
  sandbox.override(preventionTipsApi.question, { data: null });
  const load = sandbox.hold(publishingApi.editShop);
  await renderApp({
    account: 'seller',
    route: 'PublishGameEquipments',
    params: {
      ...choiceOf(GAMES.flagship, '剑啸九天', GoodsTypeProperty.Equipment, OrderDealType.ServiceDelivery),
      isEdit: true,
      shopNo: GOODS.equipment,
    },
  });
  // The checkbox must stay ticked when the goods arrive.
  await choose('checkbox', '同意用户服务协议');
  load();
  await passTime(500);
}

test('goods are neither checked nor sent once the seller has left the form', async () => {
  await editGoods();
  const release = sandbox.hold(uploadApi.uploadFile);
  await pickPicture();
  await press('确认发布');
  await run(() => pushScreen('CdkExchange'));
  release();
  await passTime(1000);
  expect(sandbox.calls(publishingApi.edit)).toHaveLength(0);
});

test('goods wait for pictures that are uploading, and are not sent if one fails', async () => {
  await editGoods();
  async function publishWhileUploading() {
    const release = sandbox.hold(uploadApi.uploadFile);
    await pickPicture();
    await press('确认发布');
    expect(sandbox.calls(publishingApi.edit)).toHaveLength(0);
    release();
    await passTime(1000);
  }
  sandbox.override(uploadApi.uploadFile, { code: 1, message: '上传失败', times: 1 });
  await publishWhileUploading();
  expect(sandbox.calls(publishingApi.edit)).toHaveLength(0);

  await publishWhileUploading();
  expect(sandbox.calls(publishingApi.edit)).toMatchObject([
    {
      body: {
        GoodEquipInfo: {
          PictureInfoList: [stored, stored, { Url: expect.stringContaining('/uploads/') }],
        },
      },
    },
  ]);
});

test('a picture that is being deleted is not sent with the goods', async () => {
  await editGoods();
  await pickPicture();
  const release = sandbox.hold(uploadApi.deleteFile);
  await press('删除第3张商品图片');
  await press('确认发布');
  expect(sandbox.calls(publishingApi.edit)).toHaveLength(0);
  release();
  await passTime(1000);
  expect(sandbox.calls(publishingApi.edit)).toMatchObject([
    { body: { GoodEquipInfo: { PictureInfoList: [stored, stored] } } },
  ]);
});

test('a refused edit reloads the list, from which the seller begins again', async () => {
  await editGoods();
  const refresh = listenTo('NeedRefreshPublishList');
  sandbox.override(publishingApi.edit, { code: 1, message: '商品信息已发生变化，请返回后重新编辑' });
  await press('确认发布');
  expect(refresh).toHaveBeenCalledTimes(1);
});
