/*
 * Renders the record page inside the whole app against a sandboxed server, and checks when the
 * button to a new verification is there. One test follows that button through to the form; the
 * table covers records that must not show it.
 */
import { screen } from '@testing-library/react-native';
import { realNameApi } from '#/core/api/newuser/realName';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { expectTexts, press } from '#/testing/steps';

test('a record that was refused for a reason leads back to a new verification', async () => {
  const app = await renderApp({ account: 'failed', route: 'RealNameCompleted' });
  expectTexts('认证失败', '证件类型：身份证', '失败原因：姓名与身份证号码不一致，请核对后重新提交。');
  await press('下一步');
  await app.expectRoute('RealNameChooseWay');
  await press(/支付宝人脸认证/);
  await app.expectRoute('RealNameFirstPage', { type: 'ZhiMa' });
});

// In the second row a reason is present but no refusal in State, so neither the reason nor the
// button may appear. Its card type stays blank because IsCertificate is 0.
test.each([
  [
    { IsCertificate: 1, State: '认证失败', CardType: 5, FailedReason: '' },
    ['认证失败', '证件类型：其他证件'],
  ],
  [{ IsCertificate: 0, FailedReason: '资料不全' }, ['真实姓名：', '证件类型：']],
])('%j offers no way on', async (data, texts) => {
  sandbox.override(realNameApi.certificateStatus, { data });
  await renderApp({ account: 'failed', route: 'RealNameCompleted' });
  expectTexts(...texts);
  expect(screen.queryByRole('button', { name: '下一步' })).toBeNull();
  expect(screen.queryByText(/^失败原因/)).toBeNull();
});
