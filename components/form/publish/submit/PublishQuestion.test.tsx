import { screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { tap } from '#/testing/steps';
import { PublishQuestion } from './PublishQuestion';

test('a question that was answered wrongly starts afresh, and can be answered rightly', () => {
  jest.useFakeTimers();
  const sureClick = jest.fn();
  const question = { ForeignKey: '怎么做？', Remark: '转账\n拒绝\n给验证码', Value: '2' };
  const dialog = (visible: boolean) => (
    <PublishQuestion visible={visible} question={question} sureClick={sureClick} />
  );
  render(dialog(false));
  for (const answer of ['转账', '拒绝']) {
    screen.rerender(dialog(true));
    expect(screen.getByRole('button', { name: '确定' })).toBeDisabled();
    tap('radio', answer);
    tap('button', '确定');
    screen.rerender(dialog(false));
  }
  expect(sureClick.mock.calls).toEqual([[false], [true]]);
});
