import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { render } from '#/testing/render';
import { launchCameraAsync, launchImageLibraryAsync } from '#/testing/stand-ins/imagePicker';
import { button, choose, expectTexts, fill, press, tap } from '#/testing/steps';
import { passTime, settle } from '#/testing/time';
import { RobotChatInputView } from './RobotChatInputView';

type Props = ComponentProps<typeof RobotChatInputView>;

const box = () => screen.getByLabelText('消息');

function draw(changes: Partial<Props> = {}) {
  const props = {
    defaultValue: '',
    isEnd: false,
    isService: false,
    send: jest.fn(),
    smartTipClick: jest.fn(),
    selectMedia: jest.fn(),
    startNewSession: jest.fn(),
    endSessionByUser: jest.fn(),
    evaluation: jest.fn(),
    ...changes,
  };
  const { rerender } = render(<RobotChatInputView {...props} />);
  return {
    ...props,
    change: (next: Partial<Props>) => rerender(<RobotChatInputView {...props} {...next} />),
  };
}

test('a text is handed over as typed and leaves the box, but one of blanks does not', async () => {
  const { send, smartTipClick } = draw();
  fill('消息', ' \n ');
  await press('发送');
  fireEvent(box(), 'submitEditing');
  expect(send).not.toHaveBeenCalled();
  expect(box()).toHaveProp('value', ' \n ');

  fill('消息', ' 退款\n多久 ');
  expect(smartTipClick).toHaveBeenLastCalledWith(' 退款\n多久 ');
  fireEvent(box(), 'submitEditing');
  expect(send).toHaveBeenCalledWith(' 退款\n多久 ');
  expect(box()).toHaveProp('value', '');
});

test('a human agent can be rated and left, and typed text stays when one takes over', async () => {
  jest.useFakeTimers();
  const { change, evaluation, endSessionByUser, startNewSession } = draw();
  fill('消息', '你好');
  await press('表情');
  await press('[/smile]');
  expect(screen.queryByRole('button', { name: '结束会话' })).toBeNull();

  change({ isService: true });
  await press('评价');
  expect(evaluation).toHaveBeenCalledTimes(1);
  await press('结束会话', 2);
  expect(endSessionByUser).toHaveBeenCalledTimes(1);
  await passTime(2000);
  await press('结束会话');
  expect(endSessionByUser).toHaveBeenCalledTimes(2);
  expect(box()).toHaveProp('value', '你好[/smile]');

  change({ isEnd: true });
  expect(screen.queryByLabelText('消息')).toBeNull();
  expect(screen.queryByRole('button', { name: '表情' })).toBeNull();
  expectTexts('对话已结束，您可以');
  tap('link', '开始新的会话');
  tap('link', '开始新的会话');
  expect(startNewSession).toHaveBeenCalledTimes(1);
});

test('nine pictures or one video can be picked, and a phone without a camera app says so', async () => {
  const { selectMedia } = draw();
  await press('发送图片');
  await press('相册');
  expect(launchImageLibraryAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({ mediaTypes: ['images'], selectionLimit: 9 }),
  );
  expect(await jest.mocked(selectMedia).mock.calls[0]?.[0]).toEqual([
    expect.objectContaining({ type: 'image' }),
  ]);

  await press('发送视频');
  await press('相册');
  expect(launchImageLibraryAsync).toHaveBeenLastCalledWith(
    expect.objectContaining({ mediaTypes: ['videos'], selectionLimit: 1 }),
  );

  launchCameraAsync.mockRejectedValue(new Error('No Activity found to handle Intent'));
  await press('发送视频');
  await press('录像');
  expectTexts('您的设备没有相机应用，请使用相册选择');
  await choose('button', '确定');
  await settle();
  expect(button('发送')).toBeDisabled();
});
