import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render as renderBare, screen, within } from '@testing-library/react-native';
import { Modal, Platform, ScrollView, Text } from 'react-native';
import { Button } from '#/components/controls/Button';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { render } from '#/testing/render';
import { passTime } from '#/testing/time';
import { BottomSheet } from './BottomSheet';
import { CommonAlert } from './CommonAlert';
import { useAsk } from './DialogHost';
import { FunctionFrozenModal } from './FunctionFrozenModal';
import { useDecision } from './useDecision';

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const tapMask = () => fireEvent.press(screen.getByTestId('overlay-mask'));
const pressBack = () =>
  Platform.OS === 'ios'
    ? fireEvent(screen.getByTestId('overlay-mask'), 'accessibilityEscape')
    : fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose');

beforeEach(() => jest.useFakeTimers());

test('an alert throttles each button by itself, and never hides itself', async () => {
  const sure = jest.fn();
  const cancel = jest.fn();
  render(
    <CommonAlert visible title="删除" sure="确定" cancel="取消" sureClick={sure} cancelClick={cancel} />,
  );

  press('确定');
  await passTime(300);
  press('确定');
  press('取消');
  expect([sure.mock.calls.length, cancel.mock.calls.length]).toEqual([1, 1]);

  await passTime(900);
  press('确定');
  tapMask();
  pressBack();
  expect([sure.mock.calls.length, cancel.mock.calls.length]).toEqual([2, 1]);
  expect(screen.getByText('删除')).toBeOnTheScreen();
});

test.each(['userHTMLView', 'useWebView'])(
  'an alert shows HTML only with %s, and reports links',
  async (flag) => {
    const onTapLink = jest.fn();
    const alert = { visible: true, htmlString: '<a href="https://m.velmora.test/rule">协议</a>', onTapLink };
    render(<CommonAlert {...alert} />);
    await passTime(0);
    expect(screen.queryByText('协议')).toBeNull();

    screen.rerender(<CommonAlert {...alert} {...{ [flag]: true }} />);
    fireEvent.press(await screen.findByRole('link', { name: '协议' }));
    expect(onTapLink).toHaveBeenCalledWith('https://m.velmora.test/rule');
  },
);

test('a sheet asks to close from its mask, its button and the back key, unless the mask is told not to', () => {
  const onClose = jest.fn();
  render(<BottomSheet visible title="选择" onClose={onClose} />);
  tapMask();
  press('关闭');
  pressBack();
  expect(onClose).toHaveBeenCalledTimes(3);

  screen.rerender(<BottomSheet visible title="选择" onClose={onClose} onMaskPress={null} />);
  tapMask();
  expect(onClose).toHaveBeenCalledTimes(3);
});

test('a closing sheet keeps its last content, out of reach, and is then gone', async () => {
  const sheet = (text?: string) => (
    <BottomSheet visible={text !== undefined} label="订单">
      <Text>{text}</Text>
    </BottomSheet>
  );
  render(sheet('订单 1'));
  screen.rerender(sheet());
  expect(screen.queryByText('订单 1')).toBeNull();
  expect(screen.getByText('订单 1', { includeHiddenElements: true })).toBeTruthy();

  await passTime(200);
  expect(screen.queryByText('订单 1', { includeHiddenElements: true })).toBeNull();
});

test('a toast shows once over stacked dialogs, and outlives them', async () => {
  const stack = (visible: boolean) => (
    <>
      <BottomSheet visible={visible} title="支付" />
      <CommonAlert visible={visible} message="余额不足" />
    </>
  );
  render(stack(true));
  act(() => ToastUtil.showText('密码错误'));
  expect(screen.getByText('密码错误')).toBeOnTheScreen();

  screen.rerender(stack(false));
  await passTime(500);
  expect(screen.getByText('密码错误')).toBeOnTheScreen();
});

test('each question that a screen asks waits for its own answer', async () => {
  const answers: unknown[] = [];
  function Asking() {
    const decide = useDecision();
    const ask = async (title: string) => answers.push(title, await decide({ title, main: `${title}是` }));
    return <Button label="提问" onPress={() => ['取消订单？', '继续支付？'].map(ask)} />;
  }
  render(<Asking />);
  press('提问');
  press('继续支付？是');
  await passTime(200);
  expect(screen.getByText('取消订单？')).toBeOnTheScreen();
  press('取消');
  await passTime(200);
  expect(answers).toEqual(['继续支付？', 'main', '取消订单？', undefined]);
});

test('a question that another one replaces, or whose screen closes, resolves without an answer', async () => {
  const ended: unknown[] = [];
  function Asking() {
    const ask = useAsk();
    const put = async () => ended.push(await ask((visible) => <CommonAlert visible={visible} />, 'captcha'));
    return <Button label="提问" onPress={put} />;
  }
  render(<Asking />);
  press('提问');
  await passTime(0);
  expect(ended).toHaveLength(0);
  // Another part of the screen asks, too.
  fireEvent.press(screen.getByText('提问', { includeHiddenElements: true }));
  await passTime(0);
  expect(ended).toHaveLength(1);
  screen.unmount();
  await passTime(0);
  expect(ended).toHaveLength(2);
});

test('a question that another one replaces before it shows keeps nobody waiting', async () => {
  const ended: unknown[] = [];
  function Asking() {
    const ask = useAsk();
    const put = async () => ended.push(await ask((visible) => <CommonAlert visible={visible} />, 'captcha'));
    return <Button label="提问" onPress={() => [put(), put()]} />;
  }
  render(<Asking />);
  press('提问');
  await passTime(0);
  expect(ended).toHaveLength(1);
});

test('the frozen dialog offers service only when asked to', () => {
  const frozen = (offersService: boolean) => (
    <FunctionFrozenModal
      visible
      title="发布已冻结"
      reason="违规"
      expTime="2027-01-01"
      offersService={offersService}
      onClose={() => {}}
    />
  );
  render(frozen(false));
  expect(screen.getByText('2027-01-01')).toBeOnTheScreen();
  expect(screen.queryByText('联系客服')).toBeNull();
  screen.rerender(frozen(true));
  expect(screen.getByRole('link', { name: '联系客服' })).toBeOnTheScreen();
});

test('the reason of a freeze scrolls, so that a long one leaves the button within reach', () => {
  render(<FunctionFrozenModal visible title="购买已冻结" reason="违规" expTime="" onClose={() => {}} />);

  const scrolled = within(screen.UNSAFE_getByType(ScrollView));
  expect(scrolled.getByText('违规')).toBeOnTheScreen();
  expect(scrolled.queryByRole('button')).toBeNull();
});

test('a dialog is hidden while another screen covers its own', () => {
  const Stack = createNativeStackNavigator<{ Own: undefined; Other: undefined }>();
  const navigation = createNavigationContainerRef();
  renderBare(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Own">{() => <CommonAlert visible message="请同意协议" />}</Stack.Screen>
        <Stack.Screen name="Other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  );

  act(() => navigation.dispatch(StackActions.push('Other')));
  expect(screen.queryByText('请同意协议', { includeHiddenElements: true })).toBeNull();
  act(() => navigation.goBack());
  expect(screen.getByText('请同意协议')).toBeOnTheScreen();
});
