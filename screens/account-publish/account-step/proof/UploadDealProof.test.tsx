/*
 * Takes the proof dialog through both tabs with a stubbed picture library, then closes and reopens
 * it. The owner's `visible` is changed by rendering again.
 */
import { screen } from '@testing-library/react-native';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { button, fill, press, tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { UploadDealProof } from './UploadDealProof';

/**
 * Answers only the next opening of the library, so call it before each upload.
 */
const pick = (count: number) =>
  launchImageLibraryAsync.mockResolvedValueOnce({
    canceled: false,
    assets: Array(count).fill({ uri: 'file:///photos/a.png', type: 'image' }),
  });
const toReason = () => tap('tab', '无法提供交易证明');

const sureClick = jest.fn();
const dialog = (visible: boolean) => (
  <UploadDealProof visible={visible} sureClick={sureClick} cancelClick={() => {}} goToRobotChat={() => {}} />
);

beforeEach(() => {
  jest.useFakeTimers();
  sureClick.mockClear();
});

test('takes one proof, or a reason with up to three pictures, and forgets them once it is closed', async () => {
  render(dialog(true));
  pick(1);
  await press('上传证明图片');
  toReason();
  // The proof already uploaded doesn't count on this tab, which needs a reason.
  expect(button('确定')).toBeDisabled();
  fill('无法提供交易证明原因', ' ');
  expect(button('确定')).toBeEnabled();
  // Two of the five are dropped at the limit of three, and the upload button disappears.
  pick(5);
  await press('上传证据图片');
  expect(screen.queryByRole('button', { name: '上传证据图片' })).toBeNull();
  // The quick second press is ignored, so two pictures remain.
  await press('删除第2张证据图片', 2);
  await press('确定');
  expect(sureClick).toHaveBeenCalledWith(false, ' ', [expect.any(String), expect.any(String)]);
  expect(sandbox.calls(uploadApi.uploadFile)[0]?.body).toMatchObject({
    fileInfoType: FileInfoType.GoodsPicture,
  });
  expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);

  screen.rerender(dialog(false));
  // Lets the closing finish before the dialog is opened with fresh state.
  await passTime(500);
  screen.rerender(dialog(true));
  expect(screen.queryByRole('button', { name: /^查看/ })).toBeNull();
});
