import { screenWidth } from '#/core/constants/metrics';
import { handleImageSize } from '#/core/media/handleImageSize';

test('a chat picture keeps its shape, with its longer side within bounds', () => {
  const [shortest, longest] = [screenWidth / 3, screenWidth - 184];
  expect(handleImageSize(4000, 2000)).toEqual({ width: longest, height: longest / 2 });
  expect(handleImageSize(10, 20)).toEqual({ width: shortest / 2, height: shortest });
  expect(handleImageSize(shortest + 1, 7)).toEqual({ width: shortest + 1, height: 7 });
  expect(handleImageSize(0, 0)).toEqual({ width: shortest, height: shortest });
});
