import { handleImageSize } from '#/core/media/handleImageSize';

test('a chat picture keeps its shape, with its longer side within bounds', () => {
  const sizeOf = (width: number, height: number) => handleImageSize(width, height, 390);
  const [shortest, longest] = [130, 206];
  expect(sizeOf(4000, 2000)).toEqual({ width: longest, height: longest / 2 });
  expect(sizeOf(10, 20)).toEqual({ width: shortest / 2, height: shortest });
  expect(sizeOf(shortest + 1, 7)).toEqual({ width: shortest + 1, height: 7 });
  expect(sizeOf(0, 0)).toEqual({ width: shortest, height: shortest });
});
