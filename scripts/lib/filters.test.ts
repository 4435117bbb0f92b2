import { withFileFilters } from '#/scripts/lib/filters';

const FILES = ['/home/pay/e2e/journeys/home.spec.ts', '/home/pay/e2e/journeys/pay-wallet.spec.ts'];

test.each([
  ['home', FILES[0]],
  ['wallet.spec', FILES[1]],
  ['e2e/journeys/pay-wallet.spec.ts', FILES[1]],
])('%s chooses by the name of the file, wherever the checkout lies', (name, file) => {
  const [filter = '', ...options] = withFileFilters([name, '-g', 'pay']);
  expect(FILES.filter((each) => new RegExp(filter).test(each))).toEqual([file]);
  expect(options).toEqual(['-g', 'pay']);
});
