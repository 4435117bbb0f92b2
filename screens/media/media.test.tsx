import { act, screen, userEvent } from '@testing-library/react-native';
import { Alert, Linking, Platform } from 'react-native';
import { handleSaveImage } from '#/components/media/handleSaveImage';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { MediaPicker } from '#/core/media/MediaPicker';
import { pickPictures } from '#/core/media/pickPictures';
import { pictures } from '#/sandbox/art/pictures';
import { ORDERS } from '#/sandbox/world/orders/seeds';
import { orderChatParams } from '#/testing/orderChat';
import { pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { ImageManipulator } from '#/testing/stand-ins/imageManipulator';
import {
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from '#/testing/stand-ins/imagePicker';
import { Asset, getPermissionsAsync, requestPermissionsAsync } from '#/testing/stand-ins/mediaLibrary';
import { passTime, settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

const isAndroid = Platform.OS === 'android';
const refused = (canAskAgain: boolean) => ({ status: 'denied', granted: false, canAskAgain });
async function albumHolds(photo: { mimeType: string; fileName?: string }) {
  const { assets } = await launchImageLibraryAsync();
  launchImageLibraryAsync.mockResolvedValue({
    canceled: false,
    assets: assets.map((asset) => ({ ...asset, ...photo })),
  });
}
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => jest.spyOn(Platform, 'Version', 'get').mockReturnValue(33));

if (isAndroid) {
  test('the album explains itself before Android asks, once for pictures and videos', async () => {
    getPermissionsAsync.mockResolvedValue(refused(true));
    const app = await renderApp();
    expect(await act(() => MediaPicker.openImageLibrary({}))).toEqual([]);
    expect(await screen.findByText('需要获取您的相册权限')).toBeTruthy();
    expect(requestPermissionsAsync).not.toHaveBeenCalled();

    await press('确定');
    await app.expectRoute('Home');
    expect(requestPermissionsAsync.mock.calls).toEqual([[false, ['photo', 'video']]]);
    expect(launchImageLibraryAsync).not.toHaveBeenCalled();
  });

  test('a blocked album leads to the settings', async () => {
    const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
    getPermissionsAsync.mockResolvedValue(refused(false));
    requestPermissionsAsync.mockResolvedValue(refused(false));
    await renderApp();
    await act(() => MediaPicker.openImageLibrary({}));
    expect(await screen.findByText('开启相册权限')).toBeTruthy();
    await press('确定');
    expect(openSettings).toHaveBeenCalled();
  });

  test('a permission that was given only once is requested again, though it looks blocked', async () => {
    getPermissionsAsync.mockResolvedValue(refused(false));
    getCameraPermissionsAsync.mockResolvedValue(refused(false));
    expect(await MediaPicker.openImageLibrary({})).toHaveLength(1);
    expect(await MediaPicker.openCamera()).toHaveLength(1);
  });

  test('one oversized picture fails the whole pick', async () => {
    const { assets } = await launchImageLibraryAsync();
    const oversized = assets.map((asset) => ({ ...asset, fileSize: 10_485_761 }));
    launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets: [...assets, ...oversized] });
    await expect(MediaPicker.openImageLibrary({ maxCount: 9 })).rejects.toThrow('图片大小不能超过10M');
  });

  test.each([
    [true, '需要相机权限，请在设置中开启'],
    [false, '相机权限被拒绝，请在设置中开启'],
  ])('a refused camera (may ask again: %s) fails with %s', async (canAskAgain, message) => {
    getCameraPermissionsAsync.mockResolvedValue(refused(canAskAgain));
    requestCameraPermissionsAsync.mockResolvedValue(refused(false));
    await expect(MediaPicker.openCamera()).rejects.toThrow(message);
  });

  test('nothing is saved without the storage permission', async () => {
    requestPermissionsAsync.mockResolvedValue(refused(true));
    expect(await handleSaveImage(pictures.avatar(1))).toEqual({
      title: '提示',
      message: '需要存储权限才能保存图片',
    });
  });

  test('an older Android is told why, before it asks again for the storage', async () => {
    jest.spyOn(Platform, 'Version', 'get').mockReturnValue(29);
    const explain = jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, [sure] = []) => {
      expect(requestPermissionsAsync).not.toHaveBeenCalled();
      sure?.onPress?.();
    });
    getPermissionsAsync.mockResolvedValue(refused(true));
    expect((await handleSaveImage(pictures.avatar(1))).title).toBe('成功');
    expect(explain).toHaveBeenCalledWith(
      '需要存储权限',
      expect.anything(),
      expect.anything(),
      expect.anything(),
    );
  });
} else {
  test('the album gives one item when videos may be picked, marked with its media type', async () => {
    const items = await MediaPicker.openImageLibrary({ maxCount: 9, mediaType: 'all' });
    expect(launchImageLibraryAsync).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit: 1 }));
    expect(items).toMatchObject([{ type: 'image', mediaType: 1, uri: 'file:///photos/screenshot.png' }]);
  });

  test('a chat says that a video is being converted, and when that fails', async () => {
    let fail = () => {};
    launchImageLibraryAsync.mockReturnValue(
      new Promise((_, reject) => {
        fail = () => reject(new Error('The video could not be exported'));
      }),
    );
    const params = orderChatParams(ORDERS.paid, 'buyer', sandbox.world);
    await renderApp({ account: 'buyer', route: 'OrderServiceChatDetail', params });
    await press('发送图片或视频');
    await press('相册');
    expect(await screen.findByText('正在处理...')).toBeOnTheScreen();
    fail();
    await settle();
    expect(screen.queryByText('正在处理...')).toBeNull();
    expect(screen.getByText('读取失败，请重新选择')).toBeOnTheScreen();
  });
}

test('an iPhone is asked for the formats that everybody can show, and a photo in another is converted', async () => {
  await albumHolds({ mimeType: 'image/heic', fileName: 'IMG_1.HEIC' });
  const items = await MediaPicker.openImageLibrary({ maxCount: 9 });
  expect(items).toMatchObject([{ uri: 'file:///cache/converted.jpg', fileName: 'IMG_1.jpg', type: 'image' }]);
  expect(launchImageLibraryAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({ preferredAssetRepresentationMode: 'compatible', videoExportPreset: 7 }),
  );
});

test('a picture that the phone cannot read is refused with a message', async () => {
  await albumHolds({ mimeType: 'image/avif' });
  ImageManipulator.manipulate.mockImplementation(() => {
    throw new Error('The image cannot be decoded');
  });
  expect(await pickPictures()).toBeUndefined();
  expect(shownToasts()).toEqual(['图片格式不支持，请选择JPG或PNG格式的图片']);
});

test('the second half of a double tap opens no second album', async () => {
  expect(await Promise.all([pickPictures(), pickPictures()])).toEqual([[expect.anything()], []]);
  expect(await pickPictures()).toHaveLength(1);
  expect(launchImageLibraryAsync).toHaveBeenCalledTimes(2);
});

test('a photo that was taken lies in the album too, once the user allows it', async () => {
  await MediaPicker.openCamera();
  await settle();
  expect(Asset.create).toHaveBeenCalledWith('file:///photos/screenshot.png');
  expect(requestPermissionsAsync.mock.calls).toEqual(isAndroid ? [] : [[true]]);
});

test('a phone without a camera app is told to use the album', async () => {
  launchCameraAsync.mockRejectedValue(new Error('No Activity found to handle Intent'));
  await expect(MediaPicker.openCamera()).rejects.toThrow('没有相机应用');
});

test.each([
  [pictures.avatar(1), /^图片已保存到相册$/, 1],
  [pictures.tiny, /^保存图片失败: 下载的文件太小: \d+ bytes/, 0],
  ['//img.velmora.test/gone.png', /^保存图片失败: HTTP 404/, 0],
])('saving %s reports %s', async (address, message, saved) => {
  expect((await handleSaveImage(address)).message).toMatch(message);
  expect(Asset.create).toHaveBeenCalledTimes(saved);
});

test.each([
  ['breaks off', new Response(new Uint8Array(200), { headers: { 'Content-Length': '201' } }), '未下载完整'],
  ['never ends', Object.assign(new Response(), { arrayBuffer: () => new Promise(() => {}) }), '请求超时'],
])('a download that %s saves no picture', async (_, response, reason) => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(response);
  const report = handleSaveImage(pictures.avatar(1));
  await passTime(60_000);
  expect((await report).message).toContain(reason);
  expect(Asset.create).not.toHaveBeenCalled();
});

test('the gallery ignores the back key and closes by its cross; a video opens the player', async () => {
  const app = await renderApp();
  const list = pictures.screenshots(1, 3).map((url) => ({ type: 'image' as const, url }));
  act(() => ImageBrowserTool.showImage(list, 1, '', '角色截图'));
  expect(await screen.findByText('2/3')).toBeTruthy();
  expect(screen.getByText('角色截图')).toBeTruthy();
  await pressBackKey();
  await app.expectRoute('ImageGalleryView');
  await press('关闭');
  await app.expectRoute('Home');

  act(() => ImageBrowserTool.showVideo([{ type: 'video', url: pictures.video }], 0));
  expect(await screen.findByTestId('video')).toBeTruthy();
});

test('a protected picture is requested with the header that was given', async () => {
  await renderApp();
  act(() => ImageBrowserTool.showImage([{ type: 'image', url: pictures.avatar(1) }], 0, 'Bearer child'));

  const picture = await screen.findByLabelText('第1张图片');
  expect([picture.props.source].flat()).toMatchObject([{ headers: { Authorization: 'Bearer child' } }]);
});
