import { getImageUrl, getRelateImgUrls, handleImageUrl, handleImageUrlNew } from '#/core/text/addresses';
import { compareVersion } from '#/core/text/compareVersion';
import { clearBr, getHtmlData, htmlDecode, stripHtml, trimmingString } from '#/core/text/html';
import { originOf, schemeOf } from '#/core/text/origins';
import { charToUnicode, subStr, trim } from '#/core/text/plain';

test.each([
  ['', null, undefined, undefined],
  ['//a.cn/x', 'https://a.cn/x', 'https://a.cn/x', 'https://a.cn/x'],
  ['http://a?u=HTTP://b', 'https://a?u=https://b', 'https://a?u=https://b', 'http://a?u=HTTP://b'],
  ['ftp://a/x', 'https:a/x', 'https:ftp://a/x', 'https:ftp://a/x'],
  ['//a', 'https://a', 'https://a', undefined],
])('the three address fixers on %p', (url, ...fixed) => {
  expect([handleImageUrl(url), handleImageUrlNew(url), getImageUrl(url)]).toEqual(fixed);
});

test.each([
  ['4.0.10', '4.0.9', 1],
  ['4.0', '4.0.0', -1],
  ['4.0.6-rc', '4.0.6', 0],
  ['4.x', '4.0', -1],
  [4, '4', false],
])('version %p against %p is %p', (a, b, order) => expect(compareVersion(a, b)).toBe(order));

test('only paragraphs become spans', () => {
  expect(getHtmlData('<p class="a">vip>5<sup>2</sup></p><pre><img alt="" src="//a/b"></pre>')).toBe(
    '<span class="a">vip>5<sup>2</sup></span><pre><img alt="" src="https://a/b"></pre>',
  );
});

test('markup is stripped and decoded', () => {
  expect(stripHtml(' <p>a&nbsp;\n &lt;b&gt;c &amp; d</p>')).toBe('a c & d');
  expect(htmlDecode('&#20320;&amp;lt;&quot;&#99999999;')).toBe('你&lt;&quot;&#99999999;');
  expect([trim('\u3000 a b\n'), trim(null)]).toEqual(['a b', '']);
  expect([trimmingString(' <b>a b</b>\n'), clearBr('<b>a b</b>\r\n')]).toEqual(['ab', 'a b']);
});

test.each(['1<2并且3>2', '<在吗>'])('"%s" holds no tag', (text) => {
  expect([clearBr(text), stripHtml(text), trimmingString(text)]).toEqual([text, text, text]);
});

test('texts are cut short, written as codes and joined', () => {
  expect([subStr('一二三', 2), subStr(null, 2), charToUnicode('a你')]).toEqual([
    '一二',
    '',
    '\\u0061\\u4f60',
  ]);
  expect(getRelateImgUrls([0, 1, 0].map((type, index) => ({ type, url: `u${index}` })))).toBe('u0|u2');
});

test.each([
  ['HTTPS://M.Site.cn:443/#/a', 'https://m.site.cn'],
  ['https://m.site.cn:8443', 'https://m.site.cn:8443'],
  ['https://m.site.cn@evil.cn/', 'https://evil.cn'],
  ['https://evil.cn\\@m.site.cn/', 'https://evil.cn'],
  ['https://evil.cn?@m.site.cn/', 'https://evil.cn'],
  ['about:blank', undefined],
])('the origin of %p is %p', (url, origin) => expect(originOf(url)).toBe(origin));

test('a scheme cannot hide behind blanks or capitals', () =>
  expect(schemeOf('\u0001 Java\tScript:x')).toBe('javascript'));
