import { fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';
import { passTime } from '#/testing/time';
import { MessageList } from './MessageList';

const HEIGHT = 600;

test('rows that are measured during a flick do not throw the reader back to the end', async () => {
  jest.useFakeTimers();
  render(
    <MessageList
      rows={Array.from({ length: 30 }, (_, index) => `${index}`)}
      keyOf={(row) => row}
      kindOf={() => undefined}
      renderRow={(row) => <Text>{row}</Text>}
      endRequests={0}
      hasOlder={false}
      isLoadingOlder={false}
      refreshData={() => undefined}
      status="ready"
      onRetry={() => undefined}
    />,
  );
  await passTime(1000);
  const list = screen.UNSAFE_getByType(ScrollView);
  const { scrollToEnd } = list.instance;
  const scroll = (contentHeight: number, toEnd: number) =>
    fireEvent.scroll(list, {
      nativeEvent: {
        contentOffset: { x: 0, y: contentHeight - HEIGHT - toEnd },
        contentSize: { width: 400, height: contentHeight },
        layoutMeasurement: { width: 400, height: HEIGHT },
      },
    });
  async function grow(contentHeight: number) {
    scrollToEnd.mockClear();
    fireEvent(list, 'contentSizeChange', 400, contentHeight);
    await passTime(100);
    return scrollToEnd.mock.calls.length;
  }

  scroll(3000, 0);
  expect(await grow(3010)).toBe(1);

  fireEvent(list, 'scrollBeginDrag');
  scroll(3010, 50);
  expect(await grow(3020)).toBe(0);
  fireEvent(list, 'scrollEndDrag');
  fireEvent(list, 'momentumScrollBegin');
  scroll(3020, 500);
  fireEvent(list, 'momentumScrollEnd');
  expect(await grow(3030)).toBe(0);
});
