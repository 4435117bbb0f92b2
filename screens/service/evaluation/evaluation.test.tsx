import { screen } from '@testing-library/react-native';
import { render } from '#/testing/render';
import { fill, tap } from '#/testing/steps';
import { passTime } from '#/testing/time';
import { RobotChatEvaluationedView } from './RobotChatEvaluationedView';
import { RobotChatEvaluationView } from './RobotChatEvaluationView';

const COMMENT = '评价内容';

test('a rating goes out once, and its comment stays until it has been accepted', async () => {
  jest.useFakeTimers();
  const submit = jest.fn(async () => true);
  render(<RobotChatEvaluationView visible close={jest.fn()} submit={submit} />);

  tap('button', '提交');
  expect(submit).toHaveBeenLastCalledWith(1, '');
  await passTime(2000);

  tap('radio', '差评');
  fill(COMMENT, '太慢 & 不清楚');
  submit.mockResolvedValueOnce(false);
  tap('button', '提交');
  tap('button', '提交');
  expect(submit).toHaveBeenCalledTimes(2);
  expect(submit).toHaveBeenLastCalledWith(3, '太慢 & 不清楚');
  await passTime(2000);
  expect(screen.getByLabelText(COMMENT)).toHaveProp('value', '太慢 & 不清楚');

  tap('button', '提交');
  await passTime(0);
  expect(screen.getByLabelText(COMMENT)).toHaveProp('value', '');
  expect(screen.getByRole('radio', { name: '差评' })).toBeChecked();
});

test('a comment outlasts the closing of the dialog', async () => {
  jest.useFakeTimers();
  const close = jest.fn();
  const dialog = (visible: boolean) => (
    <RobotChatEvaluationView visible={visible} close={close} submit={async () => true} />
  );
  const { rerender } = render(dialog(true));
  fill(COMMENT, '还在写');
  tap('button', '关闭');
  expect(close).toHaveBeenCalledTimes(1);

  rerender(dialog(false));
  await passTime(500);
  expect(screen.queryByLabelText(COMMENT)).toBeNull();
  rerender(dialog(true));
  expect(screen.getByLabelText(COMMENT)).toHaveProp('value', '还在写');
});

test.each([
  [2, '您已评价：中评'],
  [7, '您已评价：'],
])('the grade %s shows as %s', (Content, text) => {
  render(<RobotChatEvaluationedView message={{ Content }} />);
  expect(screen.getByText(/^您已评价/)).toHaveTextContent(text);
});
