/*
 * Renders a picture, reports load sizes to it, and checks the styles that result. What is expected
 * depends on the platform the tests run as, since only Android limits the height and may distrust
 * a reported size.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { Dimensions, Platform, StyleSheet } from 'react-native';
import { render } from '#/testing/render';
import { HtmlImage } from './HtmlImage';

/** Draws a picture whose loads report these sizes, and returns the size of its box. */
function placeAfter(...loads: [width: number, height: number][]) {
  render(<HtmlImage kind="image" src="//a.test/1.png" alt="公告" href="//a.test" onTapLink={() => {}} />);
  const picture = () => screen.UNSAFE_getByType(Image);
  for (const [width, height] of loads) {
    fireEvent(picture(), 'load', { source: { width, height } });
  }
  const { width } = StyleSheet.flatten(screen.getByRole('button', { name: '公告' }).props.style);
  const { aspectRatio, maxHeight } = StyleSheet.flatten(picture().props.style);
  return { width, aspectRatio, maxHeight };
}

test('a small picture keeps its width, and one that Android has shrunk takes the whole line, at once', () => {
  expect(placeAfter([60, 30])).toMatchObject({ width: 60, aspectRatio: 2 });
  const whole = Platform.OS === 'android' ? '100%' : 160;
  // The first size gives 160 / 320 = 0.5. Had the second replaced it, the ratio would be 750 /
  // 1501, a little less.
  expect(placeAfter([160, 320], [750, 1501])).toMatchObject({ width: whole, aspectRatio: 0.5 });
});

test('no picture is so high that Android could not draw it', () => {
  const { width, scale } = Dimensions.get('window');
  const { maxHeight = Number.POSITIVE_INFINITY } = placeAfter([1, 320]);
  // At 4 bytes a pixel, 24,000,000 pixels take 96,000,000 bytes, which is under the 104,857,600
  // here. Elsewhere `maxHeight` is undefined, so the default of infinity makes this false.
  const canDraw = maxHeight * width * scale ** 2 * 4 < 100 * 1024 ** 2;
  expect(canDraw).toBe(Platform.OS === 'android');
});
