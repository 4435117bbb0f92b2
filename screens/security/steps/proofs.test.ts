import { BINDING_PURPOSES, BindingRefusal, bindingStepsApi } from '#/core/api/thirdbind/bindingSteps';
import { call } from '#/core/request/call';
import { sandbox } from '#/testing/sandbox';
import { stepTokens } from './frame/stepTokens';
import { stepWords } from './frame/stepWords';

const NEW_PHONE = '13911112222';

/** Asks for the new phone with a right code, and with these tokens. */
function bindNewPhone(tokens: Parameters<typeof stepTokens>[0]) {
  const { code } = sandbox.world.inbox.send({ to: NEW_PHONE, purpose: BINDING_PURPOSES.Phone.Change });
  const device = { ClientType: '3', ClientId: 'device-7' };
  const request = {
    ...stepTokens(tokens),
    Code: code,
    PhoneNo: NEW_PHONE,
    VerifyType: 1,
    ...device,
  } as const;
  return call(bindingStepsApi.bindNewPhone, request);
}

type World = typeof sandbox.world;

test.each<[string, string, (world: World) => Parameters<typeof stepTokens>[0]]>([
  ['without a token', 'buyer', () => ({})],
  ['with the token of another change', 'buyer', (world) => ({ token: give(world, 'buyer', 'new email') })],
  ["with another user's token", 'buyer', (world) => ({ token: give(world, 'seller', 'new phone') })],
  [
    'with a code where a face check is due',
    'guarded',
    (world) => ({ token: give(world, 'guarded', 'new phone') }),
  ],
  [
    'with a face check that was never passed',
    'guarded',
    ({ stepProofs, users }) => {
      const from = `thirdbind-${stepProofs.demand(users.named('guarded'), 'new phone')}`;
      return { token: `face-${from}`, securityToken: from, faceCertToken: `face-${from}` };
    },
  ],
])('nobody changes the phone %s', async (_case, account, tokens) => {
  await sandbox.signIn(account);
  const user = sandbox.world.users.named(account);
  const { phone } = user;
  expect(await bindNewPhone(tokens(sandbox.world))).toMatchObject({ code: BindingRefusal.StaleProof });
  expect(user.phone).toBe(phone);
});

const give = ({ stepProofs, users }: World, account: string, purpose: 'new phone' | 'new email') =>
  stepProofs.give(users.named(account), purpose);

test('a proof survives a refusal, and serves one change', async () => {
  await sandbox.signIn('buyer');
  const { users } = sandbox.world;
  const token = give(sandbox.world, 'buyer', 'new phone');
  users.named('seller').phone = NEW_PHONE;
  expect(await bindNewPhone({ token })).toMatchObject({ code: BindingRefusal.SomebodyElses });
  users.named('seller').phone = '';
  expect(await bindNewPhone({ token })).toMatchObject({ data: { BindingId: '139****2222' } });
  expect(users.named('buyer').phone).toBe(NEW_PHONE);
  expect(await bindNewPhone({ token })).toMatchObject({ code: BindingRefusal.StaleProof });
});

test.each([
  [{ token: 'a' }, { Token: 'a' }],
  [{ token: 'a', securityToken: 'none', faceCertToken: '' }, { Token: 'a' }],
  [
    { token: 'a', securityToken: 'newpay-b-c', faceCertToken: 'a' },
    { Token: 'a', SecurityToken: 'b', FaceCertToken: 'a' },
  ],
])('%j is sent as %j', (params, sent) => expect(stepTokens(params)).toEqual(sent));

test.each([
  ['Phone', 'Set', 3, '绑定手机'],
  ['Phone', 'Change', 1, '修改手机'],
  ['Email', 'Set', 2, '绑定邮箱'],
  ['Email', 'Set', 3, '设置邮箱'],
  ['PayPwd', 'Set', 1, '设置密码'],
  ['LoginPwd', 'Change', 2, '修改密码'],
] as const)('%s, %s, step %i: %s', (businessType, operateType, step, label) => {
  const { action, subject } = stepWords({ businessType, operateType }, step);
  expect(action + subject).toBe(label);
});
