import { screen } from '@testing-library/react-native';
import { Platform } from 'react-native';
import { appealsApi } from '#/core/api/exception/appeals';
import { userContactApi } from '#/core/api/newuser/userContact';
import { uploadApi } from '#/core/api/upload/upload';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { button, expectTexts, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';

async function addPhoto(label: string) {
  await press(`上传${label}`);
  if (Platform.OS === 'ios') await press('从相册选择');
}

const bodies = (endpoint: Parameters<typeof sandbox.calls>[0]) =>
  sandbox.calls(endpoint).map(({ body }) => body);

async function openUnblockAppeal() {
  const app = await renderApp({ route: 'AccountUnblock' });
  fill('Velmora用户名', 'qinzimo');
  fill('账户解封原因', '误封');
  fill('您的联系电话', '13800000101');
  fill('您的QQ号码', '10086');
  return app;
}

test('an appeal without a captcha waits for its picture, and is kept when it is refused', async () => {
  sandbox.act('set-captchas', { appeal: 'off' });
  sandbox.override(appealsApi.unblock, { code: 1, message: '系统繁忙', times: 1 });
  const app = await openUnblockAppeal();
  const deliver = sandbox.hold(uploadApi.uploadFile);
  await addPhoto('相关图片');
  await press('提交');
  expect(bodies(appealsApi.unblock)).toEqual([]);

  deliver();
  await settle();
  await app.expectRoute('AccountUnblock');
  await press('提交');
  const appeal = {
    UserName: 'qinzimo',
    ApplyReasons: '误封',
    RelateImgurls: expect.stringContaining('/uploads/'),
    Contract: '13800000101',
    Qq: '10086',
  };
  expect(bodies(appealsApi.unblock)).toEqual([appeal, appeal]);
  await app.expectRoute('Home');
});

test('a user who leaves before the answer to an appeal is lost reads that it may have been filed', async () => {
  jest.useFakeTimers();
  sandbox.act('set-captchas', { appeal: 'off' });
  sandbox.override(appealsApi.unblock, { loseAnswer: true, delayMs: 3000 });
  await openUnblockAppeal();
  await press('提交');
  await press('返回');
  await passTime(4000);
  expect(shownToasts()).toContain('申诉可能已经提交');
});

test('an appeal whose answer was lost is filed again only if the user wants it to be', async () => {
  sandbox.act('set-captchas', { appeal: 'off' });
  sandbox.override(appealsApi.unblock, { loseAnswer: true, times: 1 });
  const app = await openUnblockAppeal();
  await press('提交', 2);
  await press('提交');
  await press('暂不提交');
  expect(bodies(appealsApi.unblock)).toHaveLength(1);
  await press('提交');
  await press('重新提交');
  expect(bodies(appealsApi.unblock)).toHaveLength(2);
  await app.expectRoute('Home');
});

test('nothing is sent for a user who has left, or whose entries are wrong', async () => {
  sandbox.act('set-captchas', { appeal: 'off' });
  const app = await openUnblockAppeal();
  fill('您的QQ号码', '1234');
  await press('提交');
  expect(shownToasts()).toEqual(['您的QQ号码不合法']);

  fill('您的QQ号码', '12345');
  const answer = sandbox.hold(appealsApi.unblockCaptcha);
  await press('提交');
  await press('返回');
  answer();
  await settle();
  await app.expectRoute('Home');
  expect(bodies(appealsApi.unblock)).toEqual([]);
});

test('a stored contact comes too late for what was typed, and needs no check', async () => {
  const answer = sandbox.hold(userContactApi.get);
  sandbox.override(userContactApi.get, { data: { PhoneNum: '13800000001', QQ: '123' } });
  await renderApp({ account: 'buyer', route: 'PhoneAppeal' });
  fill('您的联系电话', '13900000000');
  answer();
  await settle();
  expect(screen.getByLabelText('您的联系电话')).toHaveProp('value', '13900000000');
  expect(screen.getByLabelText('您的QQ号码')).toHaveProp('value', '123');

  fill('Velmora用户名', 'linxiaoyu');
  fill('实名姓名', '林晓宇');
  fill('身份证号码', '110105199506120039');
  fill('新手机号码', '13911112222');
  fill('手机验证码', '123456');
  fill('手机换绑原因', '停用');
  await addPhoto('身份证正面');
  expect(button('提交')).toBeDisabled();
  await addPhoto('身份证反面');
  await press('提交', 2);
  expect(bodies(appealsApi.modifyBindMobile)).toMatchObject([
    { Contract: '13900000000', Qq: '123', PayPwd: '', RelateImgurls: '' },
  ]);
});

test('a new name needs photos of the new card until it is sent, and the old card only in the right form', async () => {
  const app = await renderApp({ account: 'buyer', route: 'ModifyRealNameAppeals' });
  fill('新实名姓名', '林晓雨');
  fill('新身份证号码', '110105199506120039');
  fill('修改实名原因', '更正');
  for (const photo of ['新身份证人像面', '新身份证国徽面', '手持身份证']) await addPhoto(photo);
  fill('原身份证号码', '110105950612003');
  await press('提交');
  expect(shownToasts()).toEqual(['原身份证号不合法']);

  fill('原身份证号码', '');
  const deliver = sandbox.hold(uploadApi.uploadFile);
  await addPhoto('相关图片');
  await press('提交');
  await press('删除手持身份证');
  deliver();
  await settle();
  expect(bodies(appealsApi.modifyRealName)).toEqual([]);

  await addPhoto('手持身份证');
  await press('提交');
  expect(bodies(appealsApi.modifyRealName)).toMatchObject([
    { OldIdNumber: '', OldRealName: '', OldIdFrontImgUrl: '', handCardimgId: '', Contract: '13800000001' },
  ]);
  await app.expectRoute('Home');
});

test('a list without appeals tells its end too', async () => {
  await renderApp({ account: 'newcomer', route: 'AppealResult' });
  expectTexts('什么都没找到呢～', ' 没有更多了');
});

test('only the answer to a refused appeal unfolds, and the service says where the list ends', async () => {
  const rows = ['0', 1, 2, 3].map((Status) => ({
    ExceptionType: `申诉${Status}`,
    Status,
    Result: '请补充材料',
  }));
  sandbox.override(appealsApi.results, { data: { PageResult: rows, TotalRecord: 4 } });
  await renderApp({ account: 'buyer', route: 'AppealResult' });
  expect(screen.getAllByText('已处理')).toHaveLength(3);
  expect(screen.getAllByText('处理失败')).toHaveLength(2);
  await press('处理失败');
  expect(screen.getAllByText('请补充材料')).toHaveLength(1);
  await press('处理失败');
  expect(screen.queryByText('请补充材料')).toBeNull();
  expect(screen.getByText(/没有更多了/)).toBeOnTheScreen();
});
