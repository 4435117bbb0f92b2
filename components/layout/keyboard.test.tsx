import { fireEvent, screen } from '@testing-library/react-native';
import { Platform, Text, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import type { ReactTestInstance } from 'react-test-renderer';
import { BottomSheet } from '#/components/dialogs/BottomSheet';
import { closeKeyboard, openKeyboard, WINDOW } from '#/testing/phone';
import { render } from '#/testing/render';
import { BottomBar } from './BottomBar';
import { Page } from './Page';

const HEADER = 100;
const HOME_INDICATOR = 34;

test('a page ends where the keyboard begins, and fills the window again afterwards', async () => {
  jest
    .spyOn(View.prototype, 'measure')
    .mockImplementation((report) => report(0, 0, 390, WINDOW.height - HEADER, 0, HEADER));
  const hidden = Platform.OS === 'android' ? WINDOW.statusBar : 0;
  jest
    .spyOn(View.prototype, 'measureInWindow')
    .mockImplementation((report) => report(0, HEADER - hidden, 390, WINDOW.height - HEADER));
  render(<Page footer={<Text>确认订单</Text>} />);
  const framed = (view: ReactTestInstance | null): ReactTestInstance[] => {
    if (!view) return [];
    const isMeasured = typeof view.type === 'string' && view.props.onLayout;
    return [...(isMeasured ? [view] : []), ...framed(view.parent)];
  };
  const [body, page] = framed(screen.getByText('确认订单'));
  if (!body || !page) throw new Error('The page does not ask for its place');
  const layout = { x: 0, y: 0, width: 390, height: WINDOW.height - HEADER };
  for (const view of [page, body]) fireEvent(view, 'layout', { nativeEvent: { layout }, persist() {} });

  await openKeyboard();
  expect(body).toHaveStyle({ paddingBottom: WINDOW.keyboard });
  await closeKeyboard();
  expect(body).toHaveStyle({ paddingBottom: 0 });
});

test.each([
  ['a bar', <BottomBar key="bar">{<Text>提交</Text>}</BottomBar>],
  [
    'a sheet',
    <BottomSheet key="sheet" visible label="价格">
      <Text>提交</Text>
    </BottomSheet>,
  ],
])('%s leaves room for the home indicator, but none above the keyboard', async (_name, widget) => {
  const insets = { top: 0, left: 0, right: 0, bottom: HOME_INDICATOR };
  render(<SafeAreaInsetsContext value={insets}>{widget}</SafeAreaInsetsContext>);
  const room = () => JSON.stringify(screen.toJSON()).includes(`"paddingBottom":${HOME_INDICATOR}`);

  expect(room()).toBe(true);
  await openKeyboard();
  expect(room()).toBe(false);
  await closeKeyboard();
  expect(room()).toBe(true);
});
