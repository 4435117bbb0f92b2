/*
 * Tests the hook through a button that starts a face check in a hidden web view. The tests play
 * the web view's part by calling its request handler or sending it an error, then look at the
 * toasts and at the links opened.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Button } from '#/components/controls/Button';
import { NO_NETWORK } from '#/core/request/failures';
import { toastStore } from '#/core/toast/toastStore';
import { render } from '#/testing/render';
import { press } from '#/testing/steps';
import { settle } from '#/testing/time';
import { shownToasts } from '#/testing/toasts';
import { useFaceCheck } from './useFaceCheck';

function Check() {
  const startFaceCheck = useFaceCheck();
  return (
    <Button
      label="人脸认证"
      onPress={() => startFaceCheck('https://check.test/', { returnUrl: 'veltrade://realNameAuth' })}
    />
  );
}

/**
 * The page is loaded out of sight, so the query must include hidden elements.
 */
const shownPage = () => screen.getByTestId('web-view', { includeHiddenElements: true });

test('a face check loads out of sight, anew at each start, until it hands over to the Alipay app', async () => {
  render(<Check />);
  await press('人脸认证');
  const first = shownPage();
  // The one toast is the loading spinner, which must go as soon as the page hands over.
  expect(toastStore.getSnapshot()).toHaveLength(1);
  first.props.onShouldStartLoadWithRequest({ url: 'alipays://check' });
  expect(toastStore.getSnapshot()).toEqual([]);
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([['alipays://check']]);

  await press('人脸认证');
  // The address is the same, so only a new web view shows that the page was loaded afresh.
  expect(shownPage()).not.toBe(first);
});

test.each([
  ['no Alipay app', '请先安装支付宝'],
  ['no line', NO_NETWORK],
])('a press that comes to nothing for want of it says so: %s', async (lack, text) => {
  // Stands for a phone on which no app handles the link.
  jest.mocked(Linking.openURL).mockRejectedValue(new Error('No Activity found to handle Intent'));
  render(<Check />);
  await press('人脸认证');
  if (lack === 'no line') fireEvent(shownPage(), 'error', {});
  else shownPage().props.onShouldStartLoadWithRequest({ url: 'alipays://check' });
  // Lets the rejected promise be handled before the toasts are read.
  await settle();
  expect(shownToasts()).toContain(text);
});
