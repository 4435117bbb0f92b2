import { act, fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Dimensions, View } from 'react-native';
import { render } from '#/testing/render';
import { createPageMoves, PageMoves } from './pageMoves';
import { ScreenshotList } from './ScreenshotList';

const ROW = 223;

test('only pictures within two screens are drawn, and the rows stay where they are', async () => {
  const { height } = Dimensions.get('window');
  let top = 0;
  jest.spyOn(View.prototype, 'measure').mockImplementation((report) => report(0, 0, 0, 0, 0, top));
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((report) => report(0, top, 0, 0));
  const moves = createPageMoves();
  const pictures = Array.from({ length: 100 }, (_, index) => `//img.velmora.test/${index}.png`);
  render(
    <PageMoves value={moves}>
      <ScreenshotList name="截图" pictures={pictures} onPress={() => {}} />
    </PageMoves>,
  );
  fireEvent(screen.getByRole('button', { name: '截图 第1张' }), 'layout');

  for (const scrolled of [0, 5.5 * height, 2 * height]) {
    top = -scrolled;
    await act(async () => moves.emit('moved', undefined));
    const drawn = screen
      .UNSAFE_getAllByType(Image)
      .map(({ props }) => Number(/(\d+)\.png/.exec(props.source.uri)?.[1]));
    const [first = 0, last = 0] = [drawn[0], drawn.at(-1)];
    expect(first * ROW).toBeLessThanOrEqual(Math.max(scrolled - 2 * height, 0));
    expect((last + 1) * ROW).toBeGreaterThanOrEqual(scrolled + 3 * height);
    expect(drawn.length * ROW).toBeLessThan(7 * height);
    expect(screen.getAllByRole('button')).toHaveLength(100);
  }
});
