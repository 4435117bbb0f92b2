/*
 * Checks which servers a buyer is offered when confirming goods, and how the option search
 * matches. Strings of letters stand for lists, so each row also fixes the order of the result.
 */
import { LevelType } from '#/core/api/game/routes';
import { candidatesAroundGoods, candidatesByName, type GameRouteOption, searchRoute } from './routeRules';

/** One option for each letter. A capital letter stands for a closed server. */
const options = (letters: string): GameRouteOption[] =>
  [...letters].map((Name) => ({ Id: Name, Name, IsClose: Name < 'a', CurrentLevelType: LevelType.Route2 }));
const names = (list?: GameRouteOption[]) => list?.map(({ Name }) => Name).join('');

test.each([
  ['Abcdef', 'e', 'bce'],
  ['abcde', 'a', 'bca'],
  ['abCd', 'x', 'abd'],
  ['abcdE', 'E', undefined],
])('among %s, expecting %s offers %s', (all, expected, offered) => {
  // In the first row, the closed "A" drops out, "b" and "c" fill two places, and the expected "e"
  // goes last.
  expect(names(candidatesByName(options(all), expected))).toBe(offered);
});

test.each([
  ['e', LevelType.Route2, 'bAe'],
  ['e', LevelType.Route1, 'cbA'],
  ['', LevelType.Route2, 'Abcdef'],
])('goods on "%s", asked on level type %i, give %s', (own, levelType, offered) => {
  // At 0.99, each draw takes the last item left, so the shuffle reverses the list: "e", "A", "b"
  // becomes "bAe".
  const alwaysTheLast = () => 0.99;
  expect(names(candidatesAroundGoods(options('Abcdef'), levelType, options(own), alwaysTheLast))).toBe(
    offered,
  );
});

test('a search runs from the pinyin on into the name', () => {
  const list = [{ Id: '1', Name: '广东', NameSpell: 'GuangDong', CurrentLevelType: LevelType.Route1 }];
  expect(searchRoute(list, 'G广')).toHaveLength(1);
  expect(searchRoute(list, '东g')).toHaveLength(0);
});
