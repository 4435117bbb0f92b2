import { fireEvent, screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { FieldType } from '#/core/api/form/codes';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import { navigationRef } from '#/core/navigation/navigationRef';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { launchCameraAsync, launchImageLibraryAsync, onePhoto } from '#/testing/stand-ins/imagePicker';
import { passTime } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { FormUploadImg } from './FormUploadImg';
import { UpLoadImgView } from './UpLoadImgView';

const ADDRESS = 'https://img.velmora.test/saved.png';
const isIos = Platform.OS === 'ios';

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await passTime(600);
}

/** Mocks the app's navigation, and returns the actions sent to it. */
function watchNavigation() {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest
    .spyOn(navigationRef, 'getRootState')
    .mockReturnValue({ key: 'stack', type: 'stack', stale: false, index: 0, routeNames: [], routes: [] });
  const dispatch = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});
  return () => dispatch.mock.calls.map(([action]) => action);
}

const GALLERY = {
  payload: { name: 'ImageGalleryView', params: { imageDatas: [{ type: 'image', url: ADDRESS }], index: 0 } },
};

beforeEach(() => jest.useFakeTimers());

test('a saved picture opens in the gallery on iOS and in place elsewhere, without its file id', async () => {
  const actions = watchNavigation();
  render(<FormUploadImg title="截图" fileInfoType={FileInfoType.FormPicture} currentImg={`F1${ADDRESS}`} />);
  await press('查看截图');
  expect(actions()).toMatchObject(isIos ? [GALLERY] : []);
  expect(screen.queryAllByRole('button', { name: '关闭' })).toHaveLength(isIos ? 0 : 1);
});

test('a picture without a file id is deleted without a request, but not in a disabled row', async () => {
  const uploadSuccess = jest.fn();
  const row = (disableInteraction: boolean) => (
    <FormUploadImg
      title="截图"
      fileInfoType={FileInfoType.FormPicture}
      currentImg={ADDRESS}
      rowIndex={3}
      {...{ disableInteraction, uploadSuccess }}
    />
  );
  render(row(true));
  await press('删除截图');
  expect(uploadSuccess).not.toHaveBeenCalled();

  screen.rerender(row(false));
  await press('删除截图');
  expect(uploadSuccess.mock.calls).toEqual([[null, 0, 3]]);
  expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);
});

test.each([
  ['publish', () => <FormUploadImg title="截图" fileInfoType={FileInfoType.FormPicture} />],
  ['compact', () => <UpLoadImgView item={{ FldName: '截图', FldType: FieldType.Picture }} />],
])('a form in the %s layout is told of a picture that the phone could not read', async (layout, drawRow) => {
  watchNavigation();
  const watch = jest.fn<void, [Promise<boolean>]>();
  launchImageLibraryAsync.mockRejectedValue(new Error('The photo could not be fetched'));
  render(<UploadWatch value={watch}>{drawRow()}</UploadWatch>);
  await press('上传截图');
  if (layout === 'compact' && isIos) await press('从相册选择');
  expect(await watch.mock.lastCall?.[0]).toBe(false);
  expect(shownToasts()).toEqual(['读取失败，请重新选择']);
});

test('a photo that the phone never hands over can be taken back, and another chosen', async () => {
  watchNavigation();
  const watch = jest.fn<void, [Promise<boolean>]>();
  launchImageLibraryAsync.mockReturnValueOnce(new Promise(() => {}));
  render(
    <UploadWatch value={watch}>
      <FormUploadImg title="截图" fileInfoType={FileInfoType.FormPicture} />
    </UploadWatch>,
  );
  await press('上传截图');
  await press('取消上传截图');
  expect(await watch.mock.lastCall?.[0]).toBe(true);
  await passTime(1000);
  await press('上传截图');
  expect(screen.getByRole('button', { name: '查看截图' })).toBeOnTheScreen();
});

test('a picture is reported although its row was folded away before it had uploaded', async () => {
  watchNavigation();
  const album = new Promise((resolve) => setTimeout(resolve, 5000)).then(onePhoto);
  launchImageLibraryAsync.mockReturnValue(album);
  const uploadSuccess = jest.fn();
  render(
    <FormUploadImg title="截图" fileInfoType={FileInfoType.FormPicture} uploadSuccess={uploadSuccess} />,
  );
  await press('上传截图');
  screen.unmount();
  await passTime(5000);
  expect(uploadSuccess).toHaveBeenCalledWith(expect.stringContaining('/uploads/'), 0, 0);
});

test('the compact row opens its picture, offers the camera on iOS, and keeps quiet about a refused delete', async () => {
  const actions = watchNavigation();
  const uploadSuccess = jest.fn();
  const item = { FldName: '截图', FldType: FieldType.Picture, Value: ADDRESS };
  render(<UpLoadImgView item={item} uploadSuccess={uploadSuccess} />);
  await press('查看截图');
  expect(actions()).toMatchObject([GALLERY]);

  await press('删除截图');
  await press('上传截图');
  if (isIos) await press('拍照');
  expect(launchCameraAsync).toHaveBeenCalledTimes(isIos ? 1 : 0);

  sandbox.override(uploadApi.deleteFile, { code: 1, message: '删除失败' });
  await press('删除截图');
  expect(sandbox.calls(uploadApi.deleteFile)).toHaveLength(1);
  expect(screen.queryByText('删除失败')).toBeNull();
  expect(uploadSuccess.mock.calls).toEqual([[''], [expect.stringMatching(/\/uploads\/.+\.png$/)]]);
});
