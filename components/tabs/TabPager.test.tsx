/*
 * Drives the pager through a press and a swipe, with a small parent that holds the chosen key.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';
import { render } from '#/testing/render';
import { TabPager } from './TabPager';

/**
 * The second tab has key 4 but position 1, so mixing up keys and positions would fail the test.
 */
const TABS = [
  { key: 0, label: '全部' },
  { key: 4, label: '待支付' },
];

function Pager() {
  const [tab, setTab] = useState(0);
  return <TabPager tabs={TABS} value={tab} onChange={setTab} renderPage={(key) => <Text>页 {key}</Text>} />;
}

test('a page is mounted when first reached and then kept; a swipe moves the strip', async () => {
  // Hidden elements count too, since a kept page may be off the screen.
  const mounted = (text: string) => screen.queryByText(text, { includeHiddenElements: true }) !== null;
  render(<Pager />);
  expect(mounted('页 4')).toBe(false);

  fireEvent.press(screen.getByRole('tab', { name: '待支付' }));
  expect(await screen.findByText('页 4')).toBeOnTheScreen();
  expect(mounted('页 0')).toBe(true);

  // Stands for a finished swipe back to the first page.
  fireEvent(screen.getByTestId('pager'), 'pageSelected', { nativeEvent: { position: 0 } });
  expect(screen.getByRole('tab', { name: '全部' })).toBeSelected();
});
