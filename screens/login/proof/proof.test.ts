/*
 * Pins the rules of the proof form as tables: which ways are offered, when an edit turns the
 * button on, and which fault is reported first. The functions are pure, so no screen is rendered.
 */
import { BoundWay } from '#/core/api/login/codes';
import { edit, faultOf, NO_PROOF, offeredWays } from './proof';

const { Phone, Email } = BoundWay;
/**
 * Passes each check by either way. `enabled` starts as false, so a true result must come from
 * `edit`.
 */
const full = { code: '123456', RealName: '江婉仪', IdCardNo: '330102199803160047', enabled: false };

// Phones (4, as number or text) displace e-mail (5), and 2 is dropped.
test.each([
  [
    [5, '4', 4, 2],
    ['4', 4],
  ],
  [[2, 5], [5]],
  [[2], []],
])('of the ways %j, %j are offered', (ways, offered) => {
  expect(offeredWays(ways.map((Way) => ({ Way, BindingId: '' }))).map(({ Way }) => Way)).toEqual(offered);
});

test.each(['""', '{}', '[null]'])('the odd answer %s offers no way', (answer) => {
  expect(offeredWays(JSON.parse(answer))).toEqual([]);
});

// Three digits turn the button off while the code is edited, but editing the name afterwards only
// asks for a code that is not empty.
test.each([
  ['five digits by phone', NO_PROOF, Phone, 'code', '12345', false],
  ['six digits by phone', NO_PROOF, Phone, 'code', '123456', true],
  ['six digits by e-mail, and no identity', NO_PROOF, Email, 'code', '123456', false],
  ['a short code, edited last', full, Email, 'code', '123', false],
  ['a short code, and then the name', { ...full, code: '123' }, Email, 'RealName', '江婉', true],
  ['a blank identity number', full, Email, 'IdCardNo', ' ', false],
] as const)('the button after %s', (_, entry, way, field, text, enabled) => {
  expect(edit(entry, way, field, text).enabled).toBe(enabled);
});

// The code is judged before the name, and the name before the number.
test.each([
  [{ code: '12345a' }, Phone, '手机验证码不正确'],
  [{ code: '123', RealName: 'x' }, Email, '邮箱验证码不正确'],
  [{ RealName: 'Jiang', IdCardNo: '1' }, Email, '姓名格式不正确'],
  [{ IdCardNo: '330102199813160047' }, Email, '身份证号码格式不正确'],
  [{ IdCardNo: 'H10203040' }, Email, undefined],
  [{ RealName: '', IdCardNo: '' }, Phone, undefined],
  [{}, Email, undefined],
])('the fault of %j by way %i', (change, way, fault) => {
  expect(faultOf({ ...full, ...change }, way)).toBe(fault);
});
