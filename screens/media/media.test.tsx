import { act, screen, userEvent } from '@testing-library/react-native';
import { Linking, PermissionsAndroid, Platform } from 'react-native';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { MediaPicker } from '#/core/media/MediaPicker';
import { pictures } from '#/sandbox/art/pictures';
import { pressBackKey } from '#/testing/phone';
import { renderApp } from '#/testing/renderApp';
import {
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
} from '#/testing/stand-ins/imagePicker';
import { Asset, getPermissionsAsync } from '#/testing/stand-ins/mediaLibrary';
import { handleSaveImage } from './gallery/handleSaveImage';

const isAndroid = Platform.OS === 'android';
const refused = (canAskAgain: boolean) => ({ status: 'denied', granted: false, canAskAgain });
const systemAnswers = (answer: 'granted' | 'denied') =>
  jest.spyOn(PermissionsAndroid, 'request').mockResolvedValue(answer);
const press = async (name: string) => userEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => jest.spyOn(Platform, 'Version', 'get').mockReturnValue(33));

if (isAndroid) {
  test('the album explains itself before Android asks, and one refused permission of two is a refusal', async () => {
    const request = systemAnswers('granted');
    getPermissionsAsync.mockResolvedValueOnce(refused(true));
    const app = await renderApp();
    expect(await act(() => MediaPicker.openImageLibrary({}))).toEqual([]);
    expect(await screen.findByText('需要获取您的相册权限')).toBeTruthy();
    expect(request).not.toHaveBeenCalled();

    await press('确定');
    await app.expectRoute('Home');
    expect(request).toHaveBeenCalledTimes(2);
    expect(launchImageLibraryAsync).not.toHaveBeenCalled();
  });

  test('a blocked permission outweighs a denied one and leads to the settings', async () => {
    const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
    getPermissionsAsync.mockResolvedValueOnce(refused(true)).mockResolvedValueOnce(refused(false));
    await renderApp();
    await act(() => MediaPicker.openImageLibrary({}));
    expect(await screen.findByText('开启相册权限')).toBeTruthy();
    await press('确定');
    expect(openSettings).toHaveBeenCalled();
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
    systemAnswers('denied');
    getCameraPermissionsAsync.mockResolvedValue(refused(canAskAgain));
    await expect(MediaPicker.openCamera()).rejects.toThrow(message);
  });

  test('nothing is saved without the storage permission', async () => {
    systemAnswers('denied');
    expect(await handleSaveImage(pictures.avatar(1))).toEqual({
      title: '提示',
      message: '需要存储权限才能保存图片',
    });
  });
} else {
  test('the album gives one item when videos may be picked, marked with its media type', async () => {
    const items = await MediaPicker.openImageLibrary({ maxCount: 9, mediaType: 'all' });
    expect(launchImageLibraryAsync).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit: 1 }));
    expect(items).toMatchObject([{ type: 'image', mediaType: 1, uri: 'file:///photos/screenshot.png' }]);
  });
}

test('a phone without a camera app is told to use the album', async () => {
  launchCameraAsync.mockRejectedValue(new Error('No Activity found to handle Intent'));
  await expect(MediaPicker.openCamera()).rejects.toThrow('没有相机应用');
});

test.each([
  [pictures.avatar(1), /^图片已保存到相册$/, 1],
  [pictures.tiny, /^保存图片失败: 下载的文件太小: \d+ bytes/, 0],
  ['//img.velmora.test/gone.png', /^保存图片失败: HTTP 404/, 0],
])('saving %s reports %s', async (address, message, saved) => {
  systemAnswers('granted');
  expect((await handleSaveImage(address)).message).toMatch(message);
  expect(Asset.create).toHaveBeenCalledTimes(saved);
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

test('a guarded picture is asked for with the header as it was given', async () => {
  await renderApp();
  act(() => ImageBrowserTool.showImage([{ type: 'image', url: pictures.avatar(1) }], 0, 'Bearer child'));

  const picture = await screen.findByLabelText('第1张图片');
  expect([picture.props.source].flat()).toMatchObject([{ headers: { Authorization: 'Bearer child' } }]);
});
