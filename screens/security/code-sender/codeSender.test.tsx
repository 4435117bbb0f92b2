import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { SendWay } from '#/core/api/thirdbind/boundCode';
import { imageCodeApi } from '#/core/api/thirdbind/imageCode';
import { verifyCodeApi } from '#/core/api/thirdbind/verifyCode';
import { captchaPageUrl } from '#/core/constants/settings';
import { IMAGE_CAPTCHA } from '#/sandbox/world/captchas';
import { render } from '#/testing/render';
import { sandbox } from '#/testing/sandbox';
import { button, fill, press } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { CommonSendCodeItem } from './CommonSendCodeItem';

const { sendLimited } = verifyCodeApi;
const PURPOSE = '用户_交易平台_全部_常用手机修改';

interface Props {
  phoneNum?: string;
  sendWay?: SendWay;
  needCheckPhoneNum?: boolean;
  visible?: boolean;
}

function Sender({
  phoneNum = '13911112222',
  sendWay = SendWay.Phone,
  needCheckPhoneNum = true,
  visible,
}: Props) {
  const [code, saveVerifyCode] = useState('');
  return (
    <CommonSendCodeItem
      title="验证码"
      purpose={PURPOSE}
      {...{ phoneNum, sendWay, needCheckPhoneNum, visible, code, saveVerifyCode }}
    />
  );
}

const captchaTypes = () => sandbox.world.captchas.types;
const typeImageCode = async (code: string) => {
  fill('图形验证码', code);
  await settle();
};

beforeEach(() => jest.useFakeTimers());

test('the slider stands before the code, and its result goes along', async () => {
  render(<Sender />);
  await press('发送验证码');
  const solved = sandbox.world.captchas.issue();
  const event = { nativeEvent: { data: JSON.stringify(solved), url: captchaPageUrl } };
  fireEvent(screen.getByTestId('web-view'), 'message', event);
  await settle();

  const [sent] = sandbox.calls(sendLimited);
  expect(Object.entries(sent?.query ?? {}).slice(0, 8)).toEqual(
    Object.entries({
      Purpose: PURPOSE,
      SendWay: '1',
      Address: '13911112222',
      GraphicCode: '',
      VerifyCodeGuid: '',
      TCodeType: '1',
      TCodeRandstr: solved.randstr,
      TCodeTicket: solved.ticket,
    }),
  );
  await passTime(1000);
  expect(button('59s后重新获取')).toBeDisabled();
});

test('the picture of an image code that failed to load can be asked for again', async () => {
  captchaTypes().sms = IMAGE_CAPTCHA;
  sandbox.override(imageCodeApi.get, { drop: true, times: 1 });
  render(<Sender />);
  await press('发送验证码');
  expect(screen.queryByLabelText('验证码图片')).toBeNull();
  await press('重新加载');
  expect(screen.getByLabelText('验证码图片')).toBeOnTheScreen();
});

test('an image code must be right to be confirmed, and goes along with later requests too', async () => {
  captchaTypes().sms = IMAGE_CAPTCHA;
  render(<Sender />);
  await press('发送验证码');
  await typeImageCode('123');
  expect(screen.queryByRole('img', { name: '验证码错误' })).toBeNull();
  await typeImageCode('0000');
  expect(screen.getByRole('img', { name: '验证码错误' })).toBeOnTheScreen();
  expect(button('确定')).toBeDisabled();

  const right = sandbox.world.imageCodes.latest() ?? '';
  const release = sandbox.hold(imageCodeApi.check);
  await typeImageCode(right);
  await typeImageCode('0001');
  release();
  await settle();
  expect(button('确定')).toBeDisabled();

  await typeImageCode(right);
  await press('确定');
  const pair = { GraphicCode: right, VerifyCodeGuid: expect.stringContaining('-') };
  expect(sandbox.world.inbox.all()).toHaveLength(1);
  sandbox.world.captchas.needed.sms = false;
  await passTime(61_000);
  await press('发送验证码');
  expect(sandbox.calls(sendLimited).map(({ query }) => query)).toMatchObject([pair, pair]);
});

test('a dialog that is given up sends nothing, and shows a new picture the next time', async () => {
  captchaTypes().sms = IMAGE_CAPTCHA;
  render(<Sender />);
  for (const leave of ['取消', '取消']) {
    await press('发送验证码');
    await typeImageCode('0000');
    await press(leave);
    await passTime(2000);
  }
  expect(sandbox.calls(imageCodeApi.get)).toHaveLength(2);
  expect(sandbox.calls(sendLimited)).toEqual([]);
  expect(button('发送验证码')).toBeEnabled();
});

test.each<[Props, string]>([
  [{ phoneNum: ' ', needCheckPhoneNum: false }, '手机号码不能为空'],
  [{ phoneNum: '1391111222' }, '手机号码格式错误'],
  [{ phoneNum: '', sendWay: SendWay.Email }, '邮箱地址不能为空'],
  [{ phoneNum: 'a@b.c', sendWay: SendWay.Email }, '邮箱地址格式错误'],
  [{ phoneNum: '13900006001' }, '当日获取手机验证码次数超出上限！'],
  [{ phoneNum: 'worn.out@mail.velmora.test', sendWay: SendWay.Email }, '当日获取邮箱验证码次数超出上限！'],
])('%j: %s', async (props, complaint) => {
  sandbox.world.captchas.needed.sms = false;
  render(<Sender {...props} />);
  await press('发送验证码');
  expect(shownToasts()).toEqual([complaint]);
  expect(sandbox.world.inbox.all()).toEqual([]);
  expect(button('发送验证码')).toBeEnabled();
});

test('a corrected number need not wait for the code that went to the wrong one, which still must', async () => {
  sandbox.world.captchas.needed.sms = false;
  render(<Sender phoneNum="13911112223" />);
  const release = sandbox.hold(sendLimited);
  await press('发送验证码');
  screen.rerender(<Sender />);
  release();
  await passTime(1500);
  await press('发送验证码');
  expect(sandbox.world.inbox.all().map(({ to }) => to)).toEqual(['13911112223', '13911112222']);
  await passTime(1000);
  expect(button('59s后重新获取')).toBeDisabled();
});

test('any other refusal is kept quiet, and a hidden row goes on counting', async () => {
  sandbox.world.captchas.needed.sms = false;
  sandbox.override(sendLimited, { code: 7, message: '系统繁忙', times: 1 });
  render(<Sender />);
  await press('发送验证码');
  await passTime(1500);
  expect(shownToasts()).toEqual([]);
  await press('发送验证码');
  screen.rerender(<Sender visible={false} />);
  expect(screen.queryByRole('button')).toBeNull();
  await passTime(10_000);
  screen.rerender(<Sender />);
  expect(button('50s后重新获取')).toBeDisabled();
});
