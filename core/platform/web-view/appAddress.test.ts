import { appAddress } from '#/core/platform/web-view/appAddress';

test.each([
  ['intent://a/#/b#Intent;package=com.a;scheme=weixin;end', 'weixin://a/#/b'],
  [' INTENT:a?scheme=b#Intent;end', ' INTENT:a?scheme=b#Intent;end'],
  ['https://a.cn/#Intent;scheme=weixin;end', 'https://a.cn/#Intent;scheme=weixin;end'],
])('%p stands for %p', (url, address) => expect(appAddress(url)).toBe(address));

test('a page cannot hold the app up with a link of a megabyte', () => {
  const url = `intent:${'#Intent;'.repeat(2 ** 17)}`;
  const start = performance.now();
  expect(appAddress(url)).toBe(url);
  expect(performance.now() - start).toBeLessThan(1000);
});
