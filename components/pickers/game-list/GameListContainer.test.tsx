/*
 * Checks the game list through what a user can see and press: recent choices stored per trade
 * side, the history link, and the letter index. The first test also reads the stored choices back,
 * since the screen is meant to lag behind them.
 */
import { fireEvent, screen, userEvent, within } from '@testing-library/react-native';
import { readRecentChoices, recordRecentChoice } from '#/core/catalogue/recentChoices';
import { GAMES } from '#/sandbox/world/catalogue/games';
import { render } from '#/testing/render';
import { settle } from '#/testing/time';
import { GameListContainer } from './GameListContainer';

const { flagship, oneLevel, closed } = GAMES;

test('keeps the choices of sellers apart, and leaves the block alone until the next focus', async () => {
  await recordRecentChoice('Buy', closed);
  await recordRecentChoice('Sell', oneLevel);
  render(<GameListContainer Type="Sell" GameList={[flagship]} />);
  const recent = within(await screen.findByLabelText('最近选择'));

  // The hot block holds just the flagship game, the only one in the list, so a single button is
  // found.
  await userEvent.press(within(screen.getByLabelText('热门推荐')).getByRole('button'));
  await settle();

  // The block still shows the old choice, although the store already has the new one in front of
  // it.
  expect(recent.getByRole('button')).toHaveAccessibleName(oneLevel.Name);
  expect(await readRecentChoices('Sell')).toMatchObject([{ Id: flagship.Id }, { Id: oneLevel.Id }]);
  expect(await readRecentChoices('Buy')).toMatchObject([{ Id: closed.Id }]);
});

test.each([
  ['Sell', true, 1],
  ['Sell', false, 0],
  ['Buy', true, 0],
] as const)('%s with showHistory %s has %d history links', (Type, showHistory, count) => {
  render(<GameListContainer Type={Type} GameList={[]} showHistory={showHistory} />);
  expect(screen.queryAllByText('历史选择')).toHaveLength(count);
});

test('a letter takes the next press after a jump, though React Native expects its key elsewhere', async () => {
  render(<GameListContainer Type="Buy" GameList={[flagship]} />);
  const layout = { x: 0, y: 0, width: 390, height: 240 };
  // The letter index appears only once the blocks have reported a height. No real layout runs
  // here, so the event is sent by hand, with a width above 0 because the blocks ignore any other.
  fireEvent(screen.getByText('热门推荐'), 'layout', { nativeEvent: { layout } });
  const key = screen.getByRole('button', { name: 'W' });
  // The reported box spans 330 to 354 across and 560 to 579 down. The touch at 340, 200 lies far
  // above it, and the move step would normally end the press for that reason.
  const measure = (report: (...box: number[]) => void) => report(0, 0, 24, 19, 330, 560);
  const touch = { nativeEvent: { pageX: 340, pageY: 200 }, currentTarget: { measure }, persist() {} };
  for (const step of ['responderGrant', 'responderMove', 'responderRelease']) fireEvent(key, step, touch);
  expect(screen.getByTestId('letter-bubble')).toHaveTextContent('W');
});
