/*
 * Tests the appeals against an in-process sandbox, mostly through the same HTTP path a client
 * would use. They cover refused forms, two accounts after one phone, and the correction of an
 * identity card. `setUp` supplies an appeal that would be accepted, which the tests then vary.
 */
import { appealsApi, NEW_PHONE_PURPOSE, type PhoneAppealRequest } from '#/core/api/exception/appeals';
import { startSandboxInProcess } from '#/sandbox/inProcess';
import { granted } from '#/sandbox/world/granted';

const PHONE = '13911112222';

function setUp() {
  const sandbox = startSandboxInProcess();
  const { uploads, inbox } = sandbox.world;
  // The appeal refuses pictures that were not uploaded, so a real upload has to exist before the
  // form is filled in.
  const photo = uploads.signedAddress(granted(uploads.addPart('card.png', 0, 1, Buffer.from('photo'))));

  /** Returns the service's message, or "" if it accepts the appeal. */
  async function appeal(UserName: string, changed: Partial<PhoneAppealRequest> = {}) {
    // Each call sends a fresh code, since a code is used up when proved. `changed` is spread last,
    // so it replaces the valid values.
    const body = {
      UserName,
      RealName: '林晓宇',
      IdNumber: '110105199506120039',
      ApplyReasons: '停用',
      Contract: PHONE,
      Qq: '10086',
      NewMobileNum: PHONE,
      VerifyCode: inbox.send({ to: PHONE, purpose: NEW_PHONE_PURPOSE }).code,
      IdFrontImgUrl: photo,
      IdBackImgUrl: photo,
      RelateImgurls: `${photo}|${photo}`,
      ...changed,
    };
    const address = `/exception${appealsApi.modifyBindMobile.path}`;
    const answer = await sandbox.fetch(address, { method: 'POST', body: JSON.stringify(body) });
    const { ResultCode, ResultMsg } = (await answer.json()).StatusData;
    return ResultCode === 0 ? '' : ResultMsg;
  }

  return { ...sandbox, world: sandbox.world, appeal };
}

// Each row spoils one field of a valid appeal. `|` splits into two empty addresses, so it fails as
// missing pictures, although an empty `RelateImgurls` would be allowed.
test.each([
  [{ ApplyReasons: ' ' }, '请补全申诉信息'],
  [{ IdBackImgUrl: 'data:image/png;base64,AA==' }, '请上传身份证照片'],
  [{ RelateImgurls: '|' }, '相关图片不存在'],
  [{ VerifyCode: '000000' }, '验证码错误'],
])('an appeal with %j is refused', async (changed, message) => {
  const { appeal } = setUp();
  expect(await appeal('linxiaoyu', changed)).toBe(message);
});

test('a phone that two accounts appeal for is bound to only one of them', async () => {
  const { appeal, act, world } = setUp();
  // Both are accepted because filing does not bind the phone yet.
  expect([await appeal('linxiaoyu'), await appeal('chenjianing')]).toEqual(['', '']);
  await act('settle-appeal', { account: 'seller' });
  // The first settlement has bound the phone, so the repeated check in `bindProvedPhone` must stop
  // this one.
  await expect(act('settle-appeal', { account: 'buyer' })).rejects.toThrow('该手机号已绑定其他账户');
  expect(world.users.all().filter(({ phone }) => phone === PHONE)).toHaveLength(1);
});

test('a corrected identity card still proves its owner', () => {
  const { realNames, users } = setUp().world;
  // The number is given with a small `x` and expected back with a capital one.
  realNames.correct(users.named('buyer'), '林晓雨', '11010519950612003x');
  expect(users.named('buyer')).toMatchObject({ realName: '林晓雨', idNumber: '11010519950612003X' });
});
