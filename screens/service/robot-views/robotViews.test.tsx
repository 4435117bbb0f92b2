import { screen } from '@testing-library/react-native';
import { readMessage, toItem } from '#/screens/service/client/items';
import { render } from '#/testing/render';
import { button, expectTexts, tap } from '#/testing/steps';
import { RobotChatQueueView } from './RobotChatQueueView';
import { RobotChatTopView } from './RobotChatTopView';
import { RobotChooseQuestionTypeView } from './RobotChooseQuestionTypeView';
import { RobotQuestionResolveView } from './RobotQuestionResolveView';
import { RobotTurnArtificalView } from './RobotTurnArtificalView';

test.each([
  ['解决', true],
  ['未解决', false],
])('an answer takes one verdict: %s', (label, isResolved) => {
  const judge = jest.fn();
  const answer = toItem(readMessage({ Content: '请看 https://x.test/a', AdditionContent: '{"Pid":7}' }));
  render(<RobotQuestionResolveView message={answer} chooseClick={judge} />);

  const pressed = button(label);
  tap('button', label);
  expect(judge).toHaveBeenCalledWith(isResolved);
  expectTexts('已反馈');
  expect(pressed).not.toBeOnTheScreen();
});

test('a person can be asked for; the problem types are numbered in their order, and can be chosen again', () => {
  const ask = jest.fn();
  const select = jest.fn();
  const types = [
    { Id: 'b', BusinessName: '退款' },
    { Id: 4, BusinessName: '账号' },
  ];
  render(
    <>
      <RobotTurnArtificalView turnArtifical={ask} />
      <RobotChooseQuestionTypeView datas={types} selectClick={select} />
    </>,
  );
  tap('button', '转人工');
  expect(ask).toHaveBeenCalled();
  tap('button', '2.账号');
  tap('button', '1.退款');
  expect(select.mock.calls).toEqual([[4], ['b']]);
});

test('the head tells who serves, or that the user waits', () => {
  const person = { ServiceType: 2, NickName: '小林', Motto: '很高兴为您服务' };
  const { rerender } = render(<RobotChatTopView robotInfo={person} isWait={false} isDetail />);
  expectTexts('小林', '很高兴为您服务');

  rerender(<RobotChatTopView robotInfo={person} isWait isDetail />);
  expectTexts('排队等待中...');
  expect(screen.queryByText('小林')).toBeNull();
});

test('the queue shows its length', () => {
  const { rerender } = render(<RobotChatQueueView visiable num={12} />);
  expectTexts('当前排队人数', '12');
  rerender(<RobotChatQueueView visiable={false} num={0} />);
  expect(screen.queryByText('当前排队人数')).toBeNull();
});
