import { decodeLink } from '#/core/links/decodeLink';
import { firstPairParams, getComponent, goodsListParams, nativeTwinOf } from '#/core/links/pageNames';
import { getValueFromUrl } from '#/core/links/query';

const SITE = 'https://m.velmora.test';

test.each([
  ['merchant_applylist', 'merchant_applylist', 'merchant_applylist'],
  ['https://other.cn/help_center.html?a=1', 'help_center', 'help_center'],
  [`${SITE}/#/?fromApp=true`, '', ''],
  ['https://other.cn/', '', undefined],
  [`${SITE}.other.cn/#/goods_list?id=1`, 'goods_list', undefined],
  [`${SITE}/#/constructor`, 'constructor', undefined],
])('%p has the page name %p and the twin %p', (url, name, twin) => {
  expect([getComponent(url).componentName, nativeTwinOf(url)]).toEqual([name, twin]);
});

test('a query is split before it is decoded, and kept where it does not decode', () => {
  expect(firstPairParams('x?property=a%26b%3Dc&y=2')).toEqual({ property: 'a&b=c' });
  expect(firstPairParams('x?off=100%')).toEqual({ off: '100%' });
  expect(firstPairParams(`${SITE}/#/buy_index`)).toEqual({});
  expect(goodsListParams('x?id=12&Name=Android&shopType=3-0&GameRoute=1-2&isLastLy=1&other=id')).toEqual({
    gameId: '12',
    name: 'Android',
    shopType: '3-0',
    gameRoute: '1-2',
    isLastLy: '1',
  });
});

test('values are read from the app’s own links only', () => {
  const links = ['veltrade://X?a&orderId=%5b%22A1%22%5d', 'veltrade://X', 'https://x.cn?orderId=A1'];
  expect(links.map((link) => getValueFromUrl(link, 'orderId'))).toEqual(['A1', '', '']);
});

test.each([
  ['[{"Content":""},null,{"Content":"second"}]', 'second'],
  [
    '{"a":{"FormType":1,"value":"x"},"b":{"FormType":"3","value":"first"},"c":{"FormType":3,"value":"y"}}',
    'first',
  ],
  ['null', undefined],
  ['<html>', undefined],
])('the link of the advert %s', (info, link) => expect(decodeLink(info)).toBe(link));
