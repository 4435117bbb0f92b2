import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { uploadApi } from '#/core/api/upload/upload';
import { device } from '#/core/platform/device';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import {
  getCameraPermissionsAsync,
  launchCameraAsync,
  launchImageLibraryAsync,
  requestCameraPermissionsAsync,
} from '#/testing/stand-ins/imagePicker';
import { press, tapHere } from '#/testing/steps';
import { shownToasts } from '#/testing/toasts';
import { EvidenceGrid } from './EvidenceGrid';

/**
 * Holds at most 4 pictures. With `deletion: 'never'`, removing one must not call the service,
 * which the first test checks.
 */
function Logo({ offersCamera = true }) {
  const uploads = usePictureUploads({ max: 4, deletion: 'never' });
  return <EvidenceGrid title="LOGO" offersCamera={offersCamera} uploads={uploads} />;
}

test('the camera is offered on iOS, and elsewhere a press gives one picture', async () => {
  render(<Logo />);
  await press('上传LOGO');
  if (Platform.OS === 'ios') {
    await press('拍照');
    expect(launchCameraAsync).toHaveBeenCalledTimes(1);
  } else {
    expect(launchImageLibraryAsync).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit: 1 }));
  }

  await press('删除第1张LOGO');
  expect(screen.queryByRole('button', { name: '查看第1张LOGO' })).toBeNull();
  expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);
});

test('a double tap deletes one picture', async () => {
  const { assets } = await launchImageLibraryAsync();
  launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets: Array(3).fill(assets[0]) });
  render(<Logo offersCamera={false} />);
  await press('上传LOGO');
  // Both taps aim at the name of the first picture, yet 2 of the 3 must remain.
  for (let tap = 0; tap < 2; tap++) await tapHere('button', '删除第1张LOGO');
  expect(screen.getAllByRole('button', { name: /^查看/ })).toHaveLength(2);
});

test('a refused camera says where it can be allowed', async () => {
  // Replacing `os` makes the grid ask for album or camera on whichever platform the test runs.
  jest.replaceProperty(device, 'os', 'ios');
  const refused = { status: 'denied', granted: false, canAskAgain: false };
  getCameraPermissionsAsync.mockResolvedValue(refused);
  requestCameraPermissionsAsync.mockResolvedValue(refused);
  render(<Logo />);
  await press('上传LOGO');
  await press('拍照');
  // The message is shown because it contains 权限; `PictureSource` swallows other camera errors
  // silently.
  expect(shownToasts()).toEqual(['相机权限被拒绝，请在设置中开启']);
  expect(launchCameraAsync).not.toHaveBeenCalled();
});

test('pictures from the album count only together on iOS, where the first failure ends them', async () => {
  jest.replaceProperty(device, 'os', 'ios');
  const { assets } = await launchImageLibraryAsync();
  launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets: Array(3).fill(assets[0]) });
  // The first upload succeeds and the second fails; both overrides are then used up, so later
  // uploads get the sandbox's usual answer.
  sandbox.override(uploadApi.uploadFile, { times: 1 });
  sandbox.override(uploadApi.uploadFile, { code: 500, message: '存储已满', times: 1 });
  render(<Logo />);
  // The first round keeps nothing, although one of its pictures was uploaded. The second keeps all
  // 3.
  for (const kept of [0, 3]) {
    await press('上传LOGO');
    await press('从相册选择');
    expect(screen.queryAllByRole('button', { name: /^查看/ })).toHaveLength(kept);
  }
  expect(shownToasts()).toEqual(['上传失败']);
  // The failure stops the first round after 2 uploads, so its third picture is never sent; with
  // the 3 of the second round that makes 5.
  expect(sandbox.calls(uploadApi.uploadFile)).toHaveLength(5);
});

test('a picture that never arrives can be taken back though others have filled the grid', async () => {
  const { assets } = await launchImageLibraryAsync();
  // The first picture stays pending while the four picked after it arrive. Its tile is numbered
  // after the finished ones, hence 第5张.
  sandbox.hold(uploadApi.uploadFile);
  render(<Logo offersCamera={false} />);
  await press('上传LOGO');
  launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets: Array(4).fill(assets[0]) });
  await press('上传LOGO');
  expect(screen.getAllByRole('button', { name: /^查看/ })).toHaveLength(4);
  await press('取消上传第5张LOGO');
  // The pattern matches the cancel button as well as the add button, which must be missing too, as
  // 4 pictures fill the grid.
  expect(screen.queryByRole('button', { name: /上传/ })).toBeNull();
});
