import { screen } from '@testing-library/react-native';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import type { UploadedPicture } from '#/core/uploads/pictures';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { button, press } from '#/testing/steps';
import { settle } from '#/testing/time';
import { FormUploadImgs } from './FormUploadImgs';

describe('the pictures', () => {
  const STORED: UploadedPicture = { fileId: '', url: '//img.velmora.test/stored.png' };
  const photo = { uri: 'file:///photos/a.png', type: 'image' };
  const pick = (count: number) =>
    launchImageLibraryAsync.mockResolvedValueOnce({ canceled: false, assets: Array(count).fill(photo) });
  const tiles = () => screen.queryAllByRole('button', { name: /^查看/ }).length;

  function draw(held: number, maxCount = 5) {
    const uploadSuccess = jest.fn();
    render(
      <FormUploadImgs
        maxCount={maxCount}
        uploadedImgs={Array.from({ length: held }, () => ({ ...STORED }))}
        checkResult={{ section: 1, row: 3, error: '请上传' }}
        uploadSuccess={uploadSuccess}
      />,
    );
    return uploadSuccess;
  }

  test('are cut to the room that is left, and a full grid offers none until one is deleted', async () => {
    const uploadSuccess = draw(2);
    pick(8);
    await press('上传商品图片');
    expect(sandbox.calls(uploadApi.uploadFile)).toHaveLength(3);
    expect(sandbox.calls(uploadApi.uploadFile)[0]?.body).toMatchObject({
      fileInfoType: FileInfoType.GoodsPicture,
    });
    expect(screen.queryByRole('alert')).toBeNull();
    expect(screen.queryByRole('button', { name: '上传商品图片' })).toBeNull();

    await press('删除第5张商品图片');
    expect(button('上传商品图片')).toBeOnTheScreen();
    expect(sandbox.calls(uploadApi.deleteFile)).toMatchObject([
      { body: { FileSuffixList: ['_watermark'], FileId: expect.any(String) } },
    ]);
    expect(uploadSuccess.mock.lastCall).toMatchObject([{ length: 4 }]);
  });

  test('keep those before a failed upload, and ask nothing to delete a stored one', async () => {
    const uploadSuccess = draw(1);
    sandbox.override(uploadApi.uploadFile, { times: 1 });
    sandbox.override(uploadApi.uploadFile, { times: 1, code: 500, message: '存储已满' });
    pick(4);
    await press('上传商品图片');
    expect([tiles(), sandbox.calls(uploadApi.uploadFile).length]).toEqual([2, 2]);

    await press('删除第1张商品图片');
    expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);
    expect(uploadSuccess.mock.calls.map(([pictures]) => pictures.length)).toEqual([2, 1]);
  });

  test('that have just moved up are not deleted by a tap that was meant for those before', async () => {
    draw(0);
    pick(4);
    await press('上传商品图片');
    const answers = [];
    for (const place of [1, 3]) {
      answers.push(sandbox.hold(uploadApi.deleteFile));
      await press(`删除第${place}张商品图片`);
    }
    for (const release of answers) release();
    await settle();
    await press('删除第1张商品图片');
    expect(tiles()).toBe(2);
  });
});
