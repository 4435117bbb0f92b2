import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { View } from 'react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import type { Pieces } from '#/core/publish/pieces';
import type { UploadedPicture } from '#/core/uploads/pictures';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { button, expectTexts, fill, press, tap } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { FormStepper } from './FormStepper';
import { FormUploadImgs } from './FormUploadImgs';
import { IncomeDetailModal } from './IncomeDetailModal';
import { PublishTopView } from './PublishTopView';

describe('the stepper', () => {
  const reported = jest.fn();
  function Count({ max }: { max?: number }) {
    const [pieces, setPieces] = useState<Pieces>(1);
    return (
      <FormStepper
        title="件数"
        isRequired
        max={max}
        content={pieces}
        onSaveText={(next) => {
          reported(next);
          setPieces(next);
        }}
      />
    );
  }
  const field = () => screen.getByLabelText('件数');
  beforeEach(() => reported.mockClear());

  test('stays between one piece and the limit', async () => {
    jest.useFakeTimers();
    render(<Count max={5} />);
    expectTexts('(限5件)');
    expect(button('减少件数')).toBeDisabled();
    tap('button', '增加件数');
    fill('件数', '12');
    expect(button('增加件数')).toBeDisabled();
    fill('件数', '3.7');
    fill('件数', '');
    fireEvent(field(), 'endEditing', { nativeEvent: { text: '' } });
    await passTime(250);
    expect(reported.mock.calls).toEqual([[2], [5], [3], [''], [1]]);
    expect(field()).toHaveProp('value', '1');
  });

  test('has no upper limit until the service names one', () => {
    render(<Count max={0} />);
    expect(screen.queryByText(/限/)).toBeNull();
    fill('件数', '70000');
    tap('button', '增加件数');
    expect(reported.mock.calls).toEqual([[70000], [70001]]);
  });
});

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
});

describe('the income', () => {
  const sheet = (more: object) => (
    <View style={{ flex: 1 }}>
      <IncomeDetailModal
        visible
        income="87.35"
        sellPrice="100"
        serviceFee={9.5}
        closeClick={() => {}}
        {...more}
      />
    </View>
  );

  test('lists what is given, and never shows a withdrawal below its fee', () => {
    render(sheet({}));
    expectTexts('¥ 87.35', '¥ 100.00', '-¥ 9.50');
    expect(screen.queryByText(/保险费|提现手续费/)).toBeNull();
    screen.rerender(sheet({ insuranceFee: 0, withdrawFee: 0.1201 }));
    expectTexts('保险费', '-¥ 0.00', '提现手续费', '-¥ 0.13');
  });

  test('a tip goes five seconds after the first press, also when the sheet was closed in between', async () => {
    jest.useFakeTimers();
    render(sheet({}));
    tap('button', '手续费说明');
    await passTime(2000);
    tap('button', '手续费说明');
    screen.rerender(sheet({ visible: false }));
    await passTime(1000);
    screen.rerender(sheet({}));
    await passTime(500);
    expect(screen.getByRole('status')).toBeOnTheScreen();
    await passTime(1500);
    expect(screen.queryByRole('status')).toBeNull();
    expect(jest.getTimerCount()).toBe(0);
  });
});

describe('the head', () => {
  const head = (more: object) => (
    <PublishTopView
      lastId={nodeNamed(GAMES.flagship, '剑啸九天').Id}
      goodsTypeId={goodsTypeNamed(GAMES.flagship, '游戏币').Id}
      dealType={2}
      prompt="<p>请勿私下交易</p>"
      {...more}
    />
  );

  test('names the game, its route and the goods type, in that order', async () => {
    render(head({}));
    await settle();
    expectTexts('苍穹剑歌', '卖家发货');
    expect(screen.getByText(/剑啸九天 \/ .*游戏币$/)).toBeOnTheScreen();
    await press('展开');
    expect(button('收起')).toBeOnTheScreen();
  });

  test('goods being edited keep their game, and a form without an answer keeps its head', async () => {
    sandbox.override(gameInfoApi.rows, { data: [] });
    render(head({ isEdit: true, prompt: '', dealType: 5 }));
    await settle();
    expect(screen.queryAllByRole('button')).toEqual([]);
  });
});
