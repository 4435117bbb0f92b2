import { screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { gameInfoApi } from '#/core/api/game/gameInfo';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, press, tap } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { IncomeDetailModal } from './IncomeDetailModal';
import { PublishTopView } from './PublishTopView';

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
