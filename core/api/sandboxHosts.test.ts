import { toLocalAddress, toLocalAddresses, toSandboxAddress } from './sandboxHosts';

const MAIN = 'http://localhost:4600';

test.each([
  ['https://goods.velmora.test/Api/X?a=1', 'http://localhost:4600/goods/Api/X?a=1'],
  ['https://m.velmora.test/#/gift_shop', 'http://localhost:4601/m/#/gift_shop'],
  ['https://alipay.velmora.test/pay', 'http://localhost:4602/alipay/pay'],
])('%s is served at %s', (address, local) => {
  expect(toLocalAddress(address, MAIN)).toBe(local);
  expect(toSandboxAddress(local, MAIN)).toBe(address);
});

test('no other address can pass for a sandbox host', () => {
  for (const address of ['https://m.velmora.test.example.com/', 'https://example.com/?//m.velmora.test/']) {
    expect(toLocalAddress(address, MAIN)).toBe(address);
  }
  expect(toSandboxAddress('http://localhost:4602/m/', MAIN)).toBe('http://localhost:4602/m/');
});

test.each([
  ['<img src="//img.velmora.test/a.svg">', '<img src="http://localhost:4600/img/a.svg">'],
  ["<a href='https://m.velmora.test?x=1'>", "<a href='http://localhost:4601/m/?x=1'>"],
  ['url( https://img.velmora.test/a.svg)', 'url( http://localhost:4600/img/a.svg)'],
  ['<a href="https://other.cn/?to=https://m.velmora.test/">https://m.velmora.test/</a>', undefined],
  ['<a href="https://m.velmora.test.example.com/">', undefined],
])('in %s each quoted address is mapped', (html, mapped = html) => {
  expect(toLocalAddresses(html, MAIN)).toBe(mapped);
});
