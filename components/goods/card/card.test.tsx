import { fireEvent, screen, userEvent } from '@testing-library/react-native';
import { blanksUnder, insertZwspBetweenLetters, titleTagsOf } from '#/components/goods/titleTags';
import { goodsCardApi } from '#/core/api/goods/goodsCard';
import { aGoods } from '#/testing/goods';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import { attrs, GoodsImg, serverText } from './cardTexts';
import { NewGoodItemView } from './NewGoodItemView';

const coins = [{ Property: '游戏币' }];

test('words the server, the attributes and the picture', () => {
  expect(serverText(aGoods({ route: ['A', '', 'B'], InterName: 'G' }))).toBe('A / B(G)');
  expect(serverText(aGoods({ route: ['A'], types: [{ Property: '续充类型' }] }))).toBe('全区全服');

  const ShopAttributesList = { a: 'R', b: '' };
  expect(attrs(aGoods({ ShopAttributesList, types: [{ Property: '装备' }, { Name: 'W' }] }))).toBe('W | R');
  expect(attrs(aGoods({ ShopAttributesList, types: [{ Property: '帐号' }, { Name: 'W' }] }))).toBe('R');

  const GoodsImgList = ['//img/seller'];
  expect(GoodsImg(aGoods({ GoodsImgList, KefuFirstImage: '' }), false)).toBe(
    'https://img/seller_watermark110a110',
  );
  expect(GoodsImg(aGoods({ GoodsImgList, KefuFirstImage: '//img/kf' }), true)).toBe(
    'https://img/kf_watermark500a270',
  );
});

test.each([
  [{ DealType: 21, IsDesktopIcon: true, IsRecommend: true }, ['top', 'deal21', 'recommend']],
  [{ SecurityList: [13] }, ['deal3']],
  [{ SecurityList: [13], IsMerchant: true, isHt: true }, ['deal3', 'xyjbp', 'ht']],
  [{ isHt: true, game: '地下城与勇士' }, ['deal3']],
  [{ isHt: true, types: coins, DealType: 1 }, ['deal1']],
])('tags %j', (fields, tags) => expect(titleTagsOf(aGoods(fields))).toEqual(tags));

test('keeps the title clear of its tags and lets Latin words break', () => {
  expect(blanksUnder(['deal2', 'auto'])).toBe(`${'\u2003'.repeat(3)}    ${'\u2003'.repeat(4)}`);
  expect(insertZwspBetweenLetters('abC1d')).toBe('a\u200bb\u200bC1d');
});

test('takes one press of "购买" in a second and a half', async () => {
  jest.useFakeTimers();
  const gotoBuyCoin = jest.fn();
  render(
    <NewGoodItemView
      item={aGoods({ types: coins, SingleUnit: 10, NumUnit: '金' })}
      gotoBuyCoin={gotoBuyCoin}
    />,
  );
  expect(screen.getByText('库存：0件')).toBeOnTheScreen();
  expect(screen.getByText('1元=10.0000金')).toBeOnTheScreen();

  for (const wait of [1400, 100, 0]) {
    fireEvent.press(screen.getByRole('button', { name: '购买' }));
    await passTime(wait);
  }
  expect(gotoBuyCoin).toHaveBeenCalledTimes(2);
});

test.each([false, true])(
  'previews from the picture and opens the detail from the rest (large: %s)',
  async (isLarge) => {
    sandbox.override(goodsCardApi.pictures, { data: { GoodImgType: 1, GoodImgs: ['//img/one'] } });
    const taps = { gotoDetail: jest.fn(), onClickBigImg: jest.fn() };
    const item = aGoods({
      GoodsImgList: ['//img/one'],
      ShopAttributesListAll: Object.fromEntries([...'1234567'].map((n) => [`项${n}`, n])),
    });
    render(<NewGoodItemView item={item} isLarge={isLarge} {...taps} />);
    expect(screen.queryAllByText(/^项/)).toHaveLength(isLarge ? 5 : 0);

    await userEvent.press(screen.getByRole('button', { name: '查看商品截图' }));
    await settle();
    expect(taps.onClickBigImg).toHaveBeenCalledWith(
      [{ title: '卖家自传截图', url: 'https://img/one_watermark' }],
      '卖家自传截图',
    );
    expect(taps.gotoDetail).not.toHaveBeenCalled();

    await userEvent.press(screen.getByText('¥100.00'));
    expect(taps.gotoDetail.mock.calls).toEqual([[item]]);
  },
);
