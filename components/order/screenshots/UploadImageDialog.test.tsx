import { screen } from '@testing-library/react-native';
import { accountImagesApi } from '#/core/api/goods/accountImages';
import { orderActionsApi } from '#/core/api/order/orderActions';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import { uploadPicture } from '#/core/uploads/pictures';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { touch } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { UploadImageDialog } from './UploadImageDialog';
import type { UploadImageDialogProps } from './useScreenshotUpload';

const STORED = ['//img.velmora.test/a.png', '', '//img.velmora.test/b.png'];

beforeEach(() => void jest.useFakeTimers());

async function openDialog(props: Partial<UploadImageDialogProps>) {
  const callbacks = { sureClick: jest.fn(), cancelClick: jest.fn() };
  const dialog = (visible: boolean) => (
    <UploadImageDialog allLength={2} {...callbacks} {...props} visible={visible} />
  );
  await sandbox.signIn('seller');
  await render(dialog(true));
  function reopen() {
    screen.rerender(dialog(false));
    screen.rerender(dialog(true));
  }
  return { ...callbacks, reopen };
}

test("a picture of the caller's is deleted at the service only when the dialog is confirmed", async () => {
  const own = await uploadPicture({ uri: 'file:///photos/a.png' }, FileInfoType.Evidence);
  const held = own.ok ? own.data : '';
  const { reopen, sureClick, cancelClick } = await openDialog({
    uploadImageList: [held, ...STORED.slice(1)],
  });
  expect(screen.queryByRole('button', { name: '上传图片' })).toBeNull();
  await touch('删除第1张图片');
  await touch('取消');
  expect(cancelClick).toHaveBeenCalledTimes(1);

  reopen();
  expect(screen.getByText('2/2')).toBeOnTheScreen();
  // Taps that follow sooner count as double taps.
  await passTime(500);
  await touch('删除第1张图片');
  await touch('确认上传');
  await passTime(1500);
  for (const ignored of ['取消', '确认上传', '删除第1张图片']) await touch(ignored);
  expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);

  await passTime(3000);
  expect(cancelClick).toHaveBeenCalledTimes(1);
  expect(sureClick.mock.calls).toEqual([[[{ fileId: '', url: STORED[2] }]]]);
  expect(sandbox.calls(uploadApi.deleteFile)).toMatchObject([
    { body: { FileId: own.ok && own.data.fileId } },
  ]);
});

test('a pick that ends after the dialog was closed does not reach the next opening', async () => {
  const { reopen } = await openDialog({});
  const release = sandbox.hold(uploadApi.uploadFile);
  await touch('上传图片');
  reopen();
  release();
  await settle();
  await touch('确认上传');
  expect(screen.getByText('请选择图片')).toBeOnTheScreen();
});

test('the press waits for running uploads, and can be cancelled until they have ended', async () => {
  const { reopen, sureClick, cancelClick } = await openDialog({});
  for (const isTakenBack of [true, false]) {
    const release = sandbox.hold(uploadApi.uploadFile);
    await touch('上传图片');
    await touch('确认上传');
    if (isTakenBack) {
      await touch('取消');
      reopen();
    }
    release();
    await passTime(3000);
  }
  expect(cancelClick).toHaveBeenCalledTimes(1);
  expect(sureClick.mock.calls).toEqual([[[expect.objectContaining({ url: expect.any(String) })]]]);
});

test('account screenshots are recorded with the goods and the order, and may be sent again after a failure', async () => {
  const order = sandbox.world.orders.get(ORDERS.accountPaid);
  const shopId = order?.lines[0]?.listing.number;
  const { sureClick } = await openDialog({ isAccountOrder: true, orderId: order?.id, shopId });
  sandbox.override(accountImagesApi.upload, { code: 1, message: '保存失败', times: 1 });
  await touch('上传图片');
  await touch('确认上传');
  await passTime(3000);
  expect(sandbox.calls(orderActionsApi.markScreenshotsUploaded)).toEqual([]);
  expect(sureClick).not.toHaveBeenCalled();

  await touch('确认上传');
  expect(screen.getByText('截图上传成功!')).toBeOnTheScreen();
  await passTime(2000);
  expect(order?.screenshots.seller).toEqual([sureClick.mock.calls[0][0][0].url]);
  // The stored URL has no signature, since a signed URL expires.
  expect(order?.screenshots.seller).toEqual([expect.not.stringContaining('?')]);
});

test('if pictures can only be viewed, it has neither badges nor an add tile', async () => {
  await openDialog({ isUpload: false, allLength: 200, uploadImageList: STORED });
  const names = screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);
  expect(names).toEqual(['查看第1张图片', '查看第2张图片', '我知道了']);
});
