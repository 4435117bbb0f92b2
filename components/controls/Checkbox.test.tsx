import { fireEvent, screen } from '@testing-library/react-native';
import { PublishQuestion } from '#/components/form/publish/submit/PublishQuestion';
import { MakeSureOrderDialog } from '#/components/order/receipt/MakeSureOrderDialog';
import { render } from '#/testing/render';
import { renderApp } from '#/testing/renderApp';
import { sandbox } from '#/testing/sandbox';
import { settle } from '#/testing/time';

const QUESTION = { ForeignKey: '买家要求私下交易，您会？', Value: '2', Remark: '同意\n拒绝并举报' };

const CASES: [role: 'checkbox' | 'radio', text: string | RegExp, open: () => unknown][] = [
  ['checkbox', /^该订单我已收到货/, () => render(<MakeSureOrderDialog visible />)],
  ['radio', '拒绝并举报', () => render(<PublishQuestion visible question={QUESTION} />)],
  ['checkbox', '我已阅读并同意', () => renderApp({ route: 'Login' })],
];

test.each(CASES)('a %s takes a press on its text: %s', async (role, text, open) => {
  await sandbox.signIn('buyer');
  await open();
  await settle();
  expect(screen.queryByRole(role, { checked: true })).toBeNull();
  fireEvent.press(screen.getByText(text));
  expect(screen.getByRole(role, { checked: true })).toBeOnTheScreen();
});
