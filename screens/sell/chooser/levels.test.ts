import { type GameRouteLevel, LevelType } from '#/core/api/game/routes';
import { goTo } from '#/core/catalogue/levelWalk';
import {
  arrangeLevels,
  type ChooserState,
  chooseOption,
  DEAL_TYPE_LEVEL,
  parentOf,
  START,
  shownLevels,
  skipChildTypes,
  touchOption,
} from './levels';
import { publishParams } from './publishParams';

const { Game, Route1, Route2, GoodsType, ChildGoodsType } = LevelType;
const NAMES = { [GoodsType]: '类', [ChildGoodsType]: '子', [Route1]: '区', [Route2]: '服' } as Record<
  number,
  string
>;

const levelsOf = (...types: LevelType[]) =>
  arrangeLevels(types.map((type) => ({ LevelType: type, RouteName: NAMES[type] }) as GameRouteLevel));

const FULL = levelsOf(Game, Route1, Route2, GoodsType, ChildGoodsType);
const CHILDLESS = levelsOf(Game, Route1, Route2, GoodsType);
const NO_SERVERS = levelsOf(Game, GoodsType, ChildGoodsType);

/**
 * Walks through the steps by their names. "a" chooses an option; if its name begins with "全", it is valid on every
 * server. "-" finds no child types. "<区" reopens a level. "?a" taps a goods type that is then refused.
 */
function walk(levels: typeof FULL, steps: string) {
  return steps.split(' ').reduce<ChooserState>((state, step) => {
    const option = (Id: string) => ({ Id, Name: Id, IsAll: Number(Id.startsWith('全')) });
    if (step === '-') return skipChildTypes(levels, state);
    if (step.startsWith('?')) return touchOption(levels, state, option(step.slice(1)));
    const reopened = levels.find(({ RouteName }) => `<${RouteName}` === step);
    return reopened ? goTo(state, reopened.LevelType) : chooseOption(levels, state, option(step));
  }, START);
}

/** The left pane, with the current row in brackets. */
const pane = (levels: typeof FULL, state: ChooserState) =>
  shownLevels(levels, state)
    .map(({ RouteName, LevelType: type }) => {
      const row = `${RouteName.slice(0, 2)}${state.choices[type]?.Name ?? ''}`;
      return type === state.current ? `[${row}]` : row;
    })
    .join(' ');

test.each([
  ['goods type, child type, servers, deal type', FULL, 'a', '类a [子] 区 服 交易'],
  ['to the deal types', FULL, 'a b c d', '类a 子b 区c 服d [交易]'],
  ['past missing child types', FULL, 'a - c', '类a 区c [服] 交易'],
  ['past a level that the game lacks', CHILDLESS, 'a', '类a [区] 服 交易'],
  ['past the servers for goods of every server', FULL, '全a -', '类全a [交易]'],
  ['past them after a child type', FULL, '全a b', '类全a 子b [交易]'],
  ['past servers that the game lacks', NO_SERVERS, 'a -', '类a [交易]'],
  ['back, keeping what was chosen', FULL, 'a b c d 1 <区 c', '类a 子b 区c [服d] 交易1'],
  ['back, and another way from there', FULL, 'a b c d 1 <区 e', '类a 子b 区e [服] 交易'],
  ['back to the same goods type', FULL, 'a b c d 1 <类 a', '类a [子b] 区c 服d 交易1'],
  ['to goods of one server after those of every server', FULL, '全a - 1 <类 a', '类a [子] 区 服 交易'],
  ['nowhere with a refused goods type', FULL, 'a b c d 1 <类 ?z', '[类] 子 区 服 交易'],
])('the choices lead %s', (_, levels, steps, expected) => {
  expect(pane(levels, walk(levels, steps))).toBe(expected);
});

test.each([
  ['a', 'a'],
  ['a b', 'game'],
  ['a - c', 'c'],
  ['a b c d', 'a'],
  ['a b c <类', 'game'],
])('after %s the options belong to %s', (steps, parent) => {
  expect(parentOf(FULL, walk(FULL, steps), 'game')).toBe(parent);
});

test.each([
  ['a', true],
  ['a b c d 1', false],
  ['a <类', false],
  ['?a', false],
])('after %s a lone option is chosen by itself: %s', (steps, walksOn) => {
  expect(walk(FULL, steps).walksOn).toBe(walksOn);
});

test.each([
  [FULL, 'a b c d 2', { lastId: 'd', goodsTypeId: 'a', childGoodsTypeId: 'b', dealType: 2 }],
  [FULL, '全a - 2', { lastId: 'game', goodsTypeId: '全a', childGoodsTypeId: null }],
  [NO_SERVERS, 'a b 2', { lastId: 'game' }],
])('hands the choices to the form, case %#', (levels, steps, params) => {
  const game = { Id: 'game', Name: '游戏' };
  expect(walk(levels, steps).choices[DEAL_TYPE_LEVEL]).toBeDefined();
  expect(publishParams(game, levels, walk(levels, steps))).toMatchObject(params);
});
