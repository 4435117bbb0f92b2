/*
 * Drives the pickers as a user would, by pressing options, levels and buttons, against a sandbox
 * that answers their requests. The checks read the labels on screen and the arguments of the two
 * shared callbacks. Individual requests can be overridden or held back to bring about failures and
 * late answers. The first two groups cover the quick-publish pickers, the last one the pickers for
 * merchants, which differ in their levels, in what they offer and in how they close.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { NativeModules, Platform } from 'react-native';
import { goodsTypesApi } from '#/core/api/game/goodsTypes';
import { LevelType, routesApi } from '#/core/api/game/routes';
import { openedCategoriesApi } from '#/core/api/merchant/openedCategories';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { goodsTypeNamed, nodeNamed } from '#/sandbox/world/catalogue/lookups';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { passTime, settle } from '#/testing/time';
import { MerchantTypeSelectView } from './MerchantTypeSelectView';
import { AddCouponQFSelectView, AddMembreShoppingQFSelectView, AddReceiveQFSelectView } from './offerPickers';
import { AddQuickPublishQFSelectView, AddQuickPublishTypeSelectView } from './quickPublishPickers';

const { flagship, noRoute, crossServer, oneLevel } = GAMES;
/**
 * The category test expects the games in this very order, so moving an entry changes its result.
 */
const openGame = [crossServer, flagship, noRoute, oneLevel, GAMES.noGoodsTypes].map((game) => game.Id);
const nodeId = (name: string) => nodeNamed(flagship, name).Id;
const typeId = (name: string, game = flagship) => goodsTypeNamed(game, name).Id;

const sureClick = jest.fn();
const cancelClick = jest.fn();
const host = { visible: true, sureClick, cancelClick };

/**
 * Reads the labels in screen order, so the tests can compare both content and order. An absent
 * role gives an empty list, not an error.
 */
const labelsOf = (role: string) => screen.queryAllByRole(role).map((each) => each.props.accessibilityLabel);
const options = () => labelsOf('radio');
const levels = () => labelsOf('tab');
const searchBox = () => screen.getByPlaceholderText('请输入搜索内容');

/**
 * Waits a second by default, because the route picker ignores another option within that time. A
 * shorter wait is passed only to show that effect.
 */
async function press(role: string, name: string | RegExp, waitMs = 1000) {
  fireEvent.press(screen.getByRole(role, { name }));
  await passTime(waitMs);
}

/**
 * The names go in one by one, since the options of a level appear only after the choice above it.
 */
async function choose(...names: string[]) {
  for (const name of names) await press('radio', name);
}

/**
 * A tab's label is the level's name, a space and the choice or 请选择. The pattern matches the name
 * alone, so it works whatever is chosen.
 */
const goToLevel = (name: string) => press('tab', new RegExp(`^${name} `));
const confirm = () => press('button', '确定');

// The callbacks are shared by the whole module, so calls left from an earlier test would spoil the
// counts.
beforeEach(async () => {
  jest.useFakeTimers();
  sureClick.mockClear();
  cancelClick.mockClear();
  await sandbox.signIn('merchant');
});

describe('the route of a preset', () => {
  // Ends on the level of the servers, with type, game and region chosen.
  const toServers = () => choose('网络游戏', flagship.Name, '电信一区');

  // Going back to the region keeps the server chosen below it, so confirming there still reports
  // the full route. Choosing another region drops that server, and the next confirmation shows a
  // message without calling back.
  test('keeps later choices after a level tap, and refuses an unfinished route', async () => {
    render(<AddQuickPublishQFSelectView {...host} />);
    await toServers();
    await choose('剑啸九天');
    await goToLevel('游戏区');
    expect(screen.getByRole('radio', { name: '电信一区' })).toBeChecked();
    await confirm();
    expect(sureClick.mock.calls).toEqual([[flagship.Id, nodeId('剑啸九天'), '苍穹剑歌/电信一区/剑啸九天/']]);

    await choose('电信二区');
    await confirm();
    expect(screen.getByText('您有关键项未选择')).toBeOnTheScreen();
    expect(sureClick).toHaveBeenCalledTimes(1);

    // This game has no levels below it, so its own id also stands in as the last node of the
    // route.
    await goToLevel('游戏类型');
    await choose('手机游戏', GAMES.gameLevelOnly.Name);
    await confirm();
    expect(sureClick).toHaveBeenLastCalledWith(GAMES.gameLevelOnly.Id, GAMES.gameLevelOnly.Id, '指尖棋缘/');
  });

  test('orders levels that the service lists out of order', async () => {
    render(<AddQuickPublishQFSelectView {...host} />);
    await choose('网络游戏', GAMES.levelsOutOfOrder.Name);
    expect(levels()).toEqual(['游戏类型 网络游戏', '游戏名称 龙脊传说', '游戏区 请选择', '游戏服 请选择']);
  });

  // Typed initials find Chinese names: WL leads to 网络游戏. After a choice the text stays in the box
  // but does not filter the next level, which shows all 7 options until the text changes.
  test('searches in any letter case, and shows the next level whole', async () => {
    render(<AddQuickPublishQFSelectView {...host} />);
    fireEvent.changeText(searchBox(), 'WL');
    expect(options()).toEqual(['网络游戏']);

    await choose('网络游戏', flagship.Name);
    fireEvent.changeText(searchBox(), 'dxyq');
    await choose('电信一区');
    expect(searchBox()).toHaveDisplayValue('dxyq');
    expect(options()).toHaveLength(7);

    fireEvent.changeText(searchBox(), 'Vip');
    expect(options()).toEqual(['VIP体验服']);
  });

  // A new callback from the host must not reset the choices. Hiding and showing again does, and
  // leaves only the first level.
  test('survives a redraw of its host, and starts afresh when it is shown again', async () => {
    render(<AddQuickPublishQFSelectView {...host} />);
    await toServers();
    screen.rerender(<AddQuickPublishQFSelectView {...host} sureClick={() => {}} />);
    expect(levels()).toContain('游戏区 电信一区');

    screen.rerender(<AddQuickPublishQFSelectView {...host} visible={false} />);
    screen.rerender(<AddQuickPublishQFSelectView {...host} />);
    expect(levels()).toEqual(['游戏类型 请选择']);
  });

  // One reply is an error from the service, the other a lost connection. Both last for a single
  // request, so choosing the same region again succeeds.
  test.each([{ code: 1, message: '服务繁忙' }, { drop: true }])(
    'goes back after the failure %j',
    async (reply) => {
      render(<AddQuickPublishQFSelectView {...host} />);
      await choose('网络游戏', flagship.Name);
      // Taken before the failing choice, to prove that neither the levels nor the options have
      // moved.
      const before = [levels(), options()];

      sandbox.override(routesApi.nodes, { ...reply, times: 1 });
      await choose('电信一区');
      expect([levels(), options()]).toEqual(before);

      await choose('电信一区');
      expect(options()).toContain('剑啸九天');
    },
  );

  // The request made by going back to the region is held open. Until it is answered, another
  // server and the confirmation have no effect. Moving on to the game types makes the answer
  // outdated, so releasing it must not replace the options shown by then.
  test('takes no option and no confirmation during a load, and drops an overtaken answer', async () => {
    render(<AddQuickPublishQFSelectView {...host} />);
    await toServers();
    await choose('剑啸九天');
    const release = sandbox.hold(routesApi.nodes);
    await goToLevel('游戏区');
    await choose('烟雨江南');
    await confirm();
    expect(levels()).toContain('游戏区 电信一区');
    expect(sureClick).not.toHaveBeenCalled();

    await goToLevel('游戏类型');
    release();
    await settle();
    expect(options()).toEqual(['手机游戏', '网络游戏']);
  });

  // The request for the levels stays open to the end of the test, so the game has been pressed but
  // its route is still unknown.
  test('does not count a game as chosen before its levels are known', async () => {
    render(<AddQuickPublishQFSelectView {...host} />);
    sandbox.hold(routesApi.levels);
    await choose('网络游戏', flagship.Name);
    await goToLevel('游戏类型');
    await confirm();
    expect(sureClick).not.toHaveBeenCalled();
  });

  // The game is pressed 500 ms after the type and is ignored, so its level still reads 请选择.
  test('ignores a second option within a second', async () => {
    render(<AddQuickPublishQFSelectView {...host} />);
    await press('radio', '网络游戏', 500);
    await choose(flagship.Name);
    expect(levels()).toEqual(['游戏类型 网络游戏', '游戏名称 请选择']);
  });
});

describe('the goods type of a preset', () => {
  // Used for the first draw and for redraws, so a test can change the visibility or the game of a
  // picker that is already mounted.
  const picker = (visible: boolean, gameId = flagship.Id) => (
    <AddQuickPublishTypeSelectView
      visible={visible}
      gameId={gameId}
      sureTypeClick={sureClick}
      cancelClick={cancelClick}
    />
  );

  // 装备 has child types and 游戏币 has none. After the switch the child level stays, empty, and
  // confirming reports empty strings for the child, not the 武器 chosen before.
  test('asks nothing while hidden, and forgets a child type with its parent', async () => {
    render(picker(false));
    await settle();
    expect(sandbox.calls()).toEqual([]);

    screen.rerender(picker(true));
    await settle();
    await choose('装备', '武器');
    await confirm();
    expect(sureClick).toHaveBeenLastCalledWith(typeId('装备'), typeId('武器'), '装备', '武器');

    await goToLevel('商品类型');
    await choose('游戏币');
    expect(screen.getByText('什么也没找到呢')).toBeOnTheScreen();
    await confirm();
    expect(sureClick).toHaveBeenLastCalledWith(typeId('游戏币'), '', '游戏币', '');
  });

  // The picker first loads a game that works, then gets another id while it is visible. The
  // message and the single cancel show that it has loaded again for the new game.
  test.each([
    [GAMES.noLevels.Id, '没有路由'],
    [GAMES.noGoodsTypes.Id, '请选择商品类型'],
  ])('starts over for the game %s, and closes with "%s"', async (gameId, toast) => {
    render(picker(true));
    await settle();
    screen.rerender(picker(true, gameId));
    expect(await screen.findByText(toast)).toBeOnTheScreen();
    expect(cancelClick).toHaveBeenCalledTimes(1);
  });

  // The held answer would cancel a visible picker, as the test above shows for the same game. Here
  // it arrives after hiding, when it must do nothing.
  test('stays silent about an answer that comes after it was hidden', async () => {
    const release = sandbox.hold(goodsTypesApi.list);
    render(picker(true, GAMES.noGoodsTypes.Id));
    await settle();
    screen.rerender(picker(false, GAMES.noGoodsTypes.Id));
    release();
    await passTime(500);
    expect(cancelClick).not.toHaveBeenCalled();
  });

  // A failed load must not look like an empty result: the picker offers a reload button and no
  // text about finding nothing.
  test('that could not be loaded can be asked for again', async () => {
    sandbox.override(routesApi.levels, { drop: true, times: 1 });
    render(picker(true));
    await passTime(1000);
    expect(screen.queryByText(/什么也没找到/)).toBeNull();
    await press('button', '重新加载');
    expect(options()).toContain('游戏币');
  });
});

describe('the pickers of merchants', () => {
  const category = () => <MerchantTypeSelectView {...host} title="添加经营类目" openGame={openGame} />;
  const receiving = () => <AddReceiveQFSelectView {...host} openGame={openGame} />;
  const memberMall = () => <AddMembreShoppingQFSelectView {...host} openGame={openGame} />;
  // This picker takes whole games where the others take ids. The title is passed to show that it
  // is ignored, as a later test expects the fixed one.
  const coupons = () => (
    <AddCouponQFSelectView {...host} openGame={[flagship, GAMES.noGoodsTypes]} title="别的" />
  );
  const PICKERS = { category, receiving, memberMall, coupons };

  // Only the opened types are offered for the game. The typed text is gone once the choices are
  // made, unlike in the route picker. The host leaves `visible` true throughout, so the title can
  // disappear only because the picker hides itself.
  test('offers a category from what is opened, in that order, and then hides itself', async () => {
    render(category());
    await choose('网络游戏');
    expect(options().slice(0, 3)).toEqual([crossServer.Name, flagship.Name, noRoute.Name]);
    await choose(flagship.Name);
    expect(options()).toEqual(['灵石', '游戏币']);

    fireEvent.changeText(searchBox(), 'yxb');
    await choose('游戏币', '网通一区', '大漠孤烟');
    expect(searchBox()).toHaveDisplayValue('');
    await confirm();
    expect(sureClick).toHaveBeenCalledWith(typeId('游戏币'), nodeId('大漠孤烟'));
    expect(screen.queryByText('添加经营类目')).toBeNull();
  });

  // The log keeps the order of the calls: on iOS the manager goes off, then on again after the
  // picker is left. Elsewhere it is not touched.
  test('keeps the keyboard manager of iOS off until the category picker has gone', async () => {
    const log: string[] = [];
    NativeModules.KeyboardManager = { disable: () => log.push('off'), enable: () => log.push('on') };
    render(category());
    await press('button', '返回');
    expect(log).toEqual(Platform.OS === 'ios' ? ['off', 'on'] : []);
  });

  // The slice skips the game type and the game. 游戏币 has no child types, so the region follows it
  // at once, while 灵石 brings the child level back. The last argument is then the child's name, not
  // that of its parent.
  test('drops the child level for a childless type, and brings it back for the next', async () => {
    render(receiving());
    await choose('网络游戏', flagship.Name, '游戏币');
    expect(levels().slice(2)).toEqual(['商品类型 游戏币', '游戏区 请选择', '游戏服 请选择']);
    expect(options()).toContain('电信一区');

    await goToLevel('商品类型');
    await choose('灵石', '上品灵石', '电信二区', '碧海潮生');
    await confirm();
    expect(sureClick).toHaveBeenCalledWith(
      flagship.Id,
      typeId('灵石'),
      typeId('上品灵石'),
      nodeId('碧海潮生'),
      '苍穹剑歌/电信二区/碧海潮生/',
      '上品灵石',
    );
  });

  // Each level names its parent in `LastLevelType`. Here the region hangs under the child type,
  // which 游戏币 lacks, so its servers have to be looked up below the game.
  test('finds the servers of a childless type below the game where they hang under the child level', async () => {
    const level = (RouteName: string, type: LevelType, LastLevelType: LevelType) => ({
      ...{ RouteId: RouteName, RouteNo: type, RouteName, LevelType: type, LastLevelType },
      IsLast: type === LevelType.Route1,
    });
    const data = [
      level('游戏', LevelType.Game, LevelType.None),
      level('商品类型', LevelType.GoodsType, LevelType.Game),
      level('子类型', LevelType.ChildGoodsType, LevelType.GoodsType),
      level('游戏区', LevelType.Route1, LevelType.ChildGoodsType),
    ];
    sandbox.override(routesApi.levels, { data });
    render(receiving());
    await choose('网络游戏', flagship.Name, '游戏币');
    expect(options()).toContain('电信一区');
  });

  // Without child and route, the child id is empty, the game's id takes the place of the server,
  // and the type's own name is reported.
  test('ends with a childless type when no route follows', async () => {
    render(receiving());
    await choose('网络游戏', noRoute.Name, '游戏币');
    await confirm();
    expect(sureClick).toHaveBeenCalledWith(
      noRoute.Id,
      typeId('游戏币', noRoute),
      '',
      noRoute.Id,
      '荒野方舟纪/',
      '游戏币',
    );
  });

  // An answer without the list restricts nothing and leaves all 9 types, while an empty list
  // allows none. In neither case does the picker cancel.
  test.each([
    [{}, 9],
    [{ GameOtherIds: [] }, 0],
  ])('restricts receiving by the answer %j to %d types', async (data, count) => {
    sandbox.override(openedCategoriesApi.opened, { data });
    render(receiving());
    await choose('网络游戏', flagship.Name);
    expect(options()).toHaveLength(count);
    expect(cancelClick).not.toHaveBeenCalled();
  });

  // The second game has no opened node to offer. The level is then just empty, and the picker does
  // not cancel as it does at other dead ends.
  test('offers the member mall only opened nodes, and stays open when there are none', async () => {
    render(memberMall());
    await choose('网络游戏', flagship.Name, '游戏币', '电信一区');
    expect(options()).toEqual(['烟雨江南', '剑啸九天']);

    await goToLevel('游戏名称');
    await choose(oneLevel.Name, '游戏币');
    expect(options()).toEqual([]);
    expect(cancelClick).not.toHaveBeenCalled();
  });

  // After the childless 点券 the types stay on screen with the choice checked and no level selected,
  // so another type can be chosen directly. Changing the game clears the type: the last
  // confirmation reports empty ids and an empty name, not 月卡.
  test('lets a coupon type follow a childless one, and carries no type over to another game', async () => {
    render(coupons());
    await choose('网络游戏', flagship.Name, '点券');
    expect(screen.getByText('添加商城商品')).toBeOnTheScreen();
    expect(options()).toEqual(['点券', '时长卡']);
    expect(screen.getByRole('radio', { name: '点券' })).toBeChecked();
    expect(screen.queryByRole('tab', { selected: true })).toBeNull();

    await choose('时长卡', '月卡');
    await confirm();
    expect(sureClick).toHaveBeenLastCalledWith(
      flagship.Id,
      typeId('时长卡'),
      typeId('月卡'),
      flagship.Id,
      '苍穹剑歌/',
      '月卡',
    );

    await goToLevel('游戏名称');
    await choose(GAMES.noGoodsTypes.Name);
    await confirm();
    expect(sureClick).toHaveBeenLastCalledWith(
      GAMES.noGoodsTypes.Id,
      '',
      '',
      GAMES.noGoodsTypes.Id,
      '极光竞速/',
      '',
    );
  });

  // Each path leads to a level with nothing to choose, which shows a message and cancels once. The
  // flag tells whether the picker is still drawn afterwards, judged by its 重置 button: receiving
  // waits for the host to hide it, the other two close by themselves.
  test.each([
    ['category', [crossServer.Name], '请选择商品类型', false],
    ['memberMall', [crossServer.Name], '请具体选择游戏区服和商品类型！', false],
    ['receiving', [flagship.Name, '游戏币', '怀旧专区'], '请选择区服信息', true],
  ] as const)('%s cancels at the dead end %j', async (name, path, toast, waitsForHost) => {
    render(PICKERS[name]());
    await choose('网络游戏', ...path);
    expect(screen.getByText(toast)).toBeOnTheScreen();
    expect(cancelClick).toHaveBeenCalledTimes(1);
    expect(screen.queryByText('重置') !== null).toBe(waitsForHost);
  });

  // The category and member mall pickers ignore the mask, so only their buttons can close them.
  // The other two cancel at the first tap.
  test.each([
    ['category', 0],
    ['memberMall', 0],
    ['receiving', 1],
    ['coupons', 1],
  ] as const)('a tap on the mask of %s cancels %d times', (name, times) => {
    render(PICKERS[name]());
    fireEvent.press(screen.getByTestId('overlay-mask'));
    expect(cancelClick).toHaveBeenCalledTimes(times);
  });
});
