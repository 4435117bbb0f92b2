import { sessionApi } from '#/core/api/login/session';
import { LoginTool } from '#/core/session/LoginTool';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

test.each(['real', 'fake'])('a test starts logged out, in a new world, on a %s clock', async (clock) => {
  if (clock === 'fake') jest.useFakeTimers();
  expect(sandbox.calls()).toEqual([]);
  expect(await LoginTool.checkLogin()).toEqual({ ok: true, data: false });

  await sandbox.signIn('buyer');
  expect(await LoginTool.checkLogin()).toEqual({ ok: true, data: true });
  expect(sandbox.calls(sessionApi.isLoginByRefreshToken)).toHaveLength(1);
});

test('a held answer arrives when it is released', async () => {
  await sandbox.signIn('buyer');
  const release = sandbox.hold(sessionApi.isLoginByRefreshToken);
  const answered = jest.fn();
  LoginTool.checkLogin().then(answered);

  await settle();
  expect(answered).not.toHaveBeenCalled();
  release();
  await settle();
  expect(answered).toHaveBeenCalledWith({ ok: true, data: true });
});
