import { fireEvent, render, screen } from '@testing-library/react-native';
import { GoodsMoneyView } from './GoodsMoneyView';
import { GoodsTitleTag } from './GoodsTitleTag';
import { tagsOf } from './goodsTags';

test.each([
  [{ dealType: 22, isDesktopIcon: 1 }, ['置顶', '续充']],
  [{ dealType: 2, isDesktopIcon: true }, ['卖家发货', '置顶']],
  [{ dealType: 1, isRbbp: true, isRecommend: 0 }, ['客服代发']],
  [{ dealType: 3, isRbbp: true, isAutoSend: true }, ['账号', '人保包赔', '自动发货']],
  [{ dealType: 9, givePG: true, needFavor: true }, ['compensation']],
])('the tags of %j', (goods, expected) => {
  expect(tagsOf(goods).map((tag) => (typeof tag === 'string' ? tag : tag.text))).toEqual(expected);
});

test('a detail title folds only beyond two lines, and a new title starts over', () => {
  const layOut = (title: string, lines: number) =>
    fireEvent(screen.getByText(title), 'layout', { nativeEvent: { layout: { height: lines * 19 + 1 } } });

  render(<GoodsTitleTag comeType={1} title="长标题" />);
  layOut('长标题', 3);
  layOut('长标题', 2);
  fireEvent.press(screen.getByRole('button', { name: '展开标题' }));
  expect(screen.getByRole('button', { name: '收起标题' })).toBeExpanded();

  screen.rerender(<GoodsTitleTag comeType={1} title="短标题" />);
  layOut('短标题', 2);
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  [{ promotionPrice: 0 }, ['¥', '0.00']],
  [{}, ['¥']],
  [
    { promotionPrice: 12.5, gameType: '手机游戏', discount: 8, originalPrice: 20 },
    ['¥', '12.50', ' 8.0 折', '¥20.00'],
  ],
  [{ promotionPrice: 1, gameType: '手机游戏', discount: 8, originalPrice: 0 }, ['¥', '1.00', ' 8.0 折']],
  [{ promotionPrice: 1, gameType: '手机游戏', discount: 0, originalPrice: 20 }, ['¥', '1.00']],
  [{ promotionPrice: 1, gameType: '网络游戏', discount: 8, originalPrice: 20 }, ['¥', '1.00']],
])('the price of %j', (price, expected) => {
  render(<GoodsMoneyView {...price} />);
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual(expected);
});
