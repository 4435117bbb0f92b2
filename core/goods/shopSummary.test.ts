import { interworkingApi } from '#/core/api/game/interworking';
import { aGoods } from '#/testing/goods';
import { sandbox } from '#/testing/sandbox';
import { toGoodsItem } from './goodsItem';
import { guaranteeLabels } from './guaranteeLabels';
import { markInterworking } from './interworking';
import { deliverTime, subTitleWithRatio, unitsPerYuanText, yuanPerUnitText } from './shopSummary';

test.each([
  [undefined, ''],
  [0, ''],
  [-5, ''],
  [2147483647, ''],
  [60, '1分钟内发货'],
  [61, '2分钟内发货'],
  [900, '15分钟内发货'],
  [901, '平均15+分钟发货'],
])('words a delivery time of %s seconds', (seconds, text) => expect(deliverTime(seconds)).toBe(text));

test('keeps the zeros of the units per yuan, and drops them everywhere else', () => {
  const ratio = { SingleUnit: 12.5, SinglePrice: 0.123456, NumUnit: '金' };
  expect(unitsPerYuanText(ratio)).toBe('1元=12.5000金');
  expect(yuanPerUnitText(ratio)).toBe('1金=0.1235元');
  expect(yuanPerUnitText({ ...ratio, SinglePrice: 0.00004 })).toBe('1金=0元');
  expect(subTitleWithRatio(aGoods({ ...ratio, SubTitle: '秒发' }))).toBe('秒发');
  expect(subTitleWithRatio(aGoods({ ...ratio, SubTitle: '秒发', SinglePriceUnit: '元/金' }))).toBe(
    '秒发 | 1元=12.5金，1金=0.1235元',
  );
});

test('labels only the first three guarantees, but finds permanent cover anywhere', () => {
  const item = toGoodsItem(aGoods({ SecurityList: [3, 1, 6, 2, 11, 13] }), { qufuInfo: '' });
  expect(item.SecurityList.map(({ word }) => word)).toEqual(['押金赔付', '安全保障', '商品可投保']);
  expect(item).toMatchObject({ GivePG: true, IsRbbp: false, needFavor: false });
  expect(guaranteeLabels([6], { 6: '找回包赔' })).toEqual([{ code: 6, word: '找回包赔' }]);
});

describe('goods of a joined server', () => {
  const rows = [
    aGoods({ LastId: '1' }),
    aGoods({ LastId: '2' }),
    aGoods({ LastId: '2', types: [{ IsAll: 1 }] }),
    aGoods({ LastId: '2', types: [{ Property: '续充类型' }] }),
  ];
  const marks = async (gameName: string, isSelectedServe = true) =>
    (await markInterworking(rows, { isSelectedServe, lastId: '1', gameName, goodsTypeId: 'T' })).map(
      ({ isHt, InterName }) => isHt && InterName,
    );

  test('are marked once a server is chosen, and named in one game only', async () => {
    sandbox.override(interworkingApi.config, { data: { InterName: '跨一' } });
    expect(await marks('地下城与勇士', false)).toEqual([false, false, false, false]);
    expect(await marks('苍穹剑歌')).toEqual([false, '', false, false]);
    expect(sandbox.calls(interworkingApi.config)).toHaveLength(0);
    expect(await marks('地下城与勇士')).toEqual([false, '跨一', false, false]);
  });
});
