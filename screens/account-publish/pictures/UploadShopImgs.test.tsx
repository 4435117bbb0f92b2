import { screen } from '@testing-library/react-native';
import { uploadApi } from '#/core/api/upload/upload';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { button, press, tap } from '#/testing/steps';
import { settle } from '#/testing/time';
import { UploadShopImgs } from './UploadShopImgs';

const pick = (count: number) =>
  launchImageLibraryAsync.mockResolvedValueOnce({
    canceled: false,
    assets: Array(count).fill({ uri: 'file:///photos/a.png', type: 'image' }),
  });

test('pictures upload side by side, also while official screenshots show, and never past the limit', async () => {
  const uploadSuccess = jest.fn();
  const block = (selectedType: 'self' | 'third') => (
    <UploadShopImgs
      maxCount={4}
      uploadedImgs={[{ fileId: '', url: '//img.velmora.test/stored.png' }]}
      supportThird
      selectedType={selectedType}
      uploadSuccess={uploadSuccess}
    />
  );
  render(block('self'));
  const release = sandbox.hold(uploadApi.uploadFile);
  pick(5);
  await press('上传商品图片');
  expect(sandbox.calls(uploadApi.uploadFile)).toHaveLength(3);
  // Pictures that are still uploading count towards the limit.
  expect(button('上传商品图片')).toBeDisabled();

  screen.rerender(block('third'));
  expect(screen.queryByRole('button', { name: '查看第1张商品图片' })).toBeNull();
  release();
  await settle();
  screen.rerender(block('self'));
  expect(screen.getAllByRole('button', { name: /^查看/ })).toHaveLength(4);
  expect(screen.queryByRole('button', { name: '上传商品图片' })).toBeNull();
  expect(uploadSuccess.mock.calls.map(([pictures]) => pictures.length)).toEqual([2, 3, 4]);
});

const CONTROLS = ['官方截图', '自行截图', '去扫码授权', '已授权', '商品图片说明'];

test.each([
  ['a game without official screenshots', {}, ['商品图片说明']],
  ['one that authorises later', { supportThird: true, authType: 'miHoYo' }, ['官方截图', '自行截图']],
  ['one to scan a code for', { supportThird: true, authType: 'wx' }, ['官方截图', '自行截图', '去扫码授权']],
  [
    'the same once scanned',
    { supportThird: true, authType: 'wx', authSuccess: true },
    ['官方截图', '已授权'],
  ],
  [
    'a goods stored with them',
    { supportThird: true, authType: 'wx', editingAuthSuccess: true },
    ['官方截图', '已授权'],
  ],
])('%s offers its own controls for pictures', (_case, flags, offered) => {
  render(<UploadShopImgs {...flags} selectedType="third" />);
  expect(CONTROLS.filter((name) => screen.queryByLabelText(name))).toEqual(offered);
});

test('official screenshots can be chosen again once authorised, but not for a goods stored with them', () => {
  const tapThird = jest.fn();
  const block = (flags: object) => (
    <UploadShopImgs supportThird authType="wx" selectedType="third" tapThird={tapThird} {...flags} />
  );
  render(block({ authSuccess: true }));
  tap('radio', '官方截图');
  screen.rerender(block({ editingAuthSuccess: true }));
  tap('radio', '官方截图');
  expect(tapThird).toHaveBeenCalledTimes(1);
  expect(button('已授权')).toBeDisabled();
});
