/*
 * Checks that the preset row stays blank without a choice, and that a tap is resolved against the
 * list that was open, not against presets that arrive later.
 */
import { screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { press, tap } from '#/testing/steps';
import { PresetRow } from './PresetRow';

test('a row without a choice shows nothing, and a tap means the preset that the open list shows, whatever has been loaded since', async () => {
  const [before, after] = [jest.fn(), jest.fn()];
  const row = (entries: string[], choose: typeof before) => {
    const chosen = { chosenIndex: -1, chosenText: '', quickGuid: () => '', dialog: <></> };
    return <PresetRow presets={{ ...chosen, entries, choose }} />;
  };
  render(row(['不使用', '过期', '慕容听雪', '白羽'], before));
  expect(screen.queryByText(/请/)).toBeNull();
  await press('已存账号信息');
  screen.rerender(row(['不使用', '慕容听雪', '白羽'], after));
  tap('radio', '慕容听雪');
  // 慕容听雪 has index 2 in the opened list but 1 in the newer one.
  expect(before).toHaveBeenCalledWith(2);
  expect(after).not.toHaveBeenCalled();
});
