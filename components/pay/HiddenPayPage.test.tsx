import { screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Button } from '#/components/controls/Button';
import { openFaceCheck } from '#/core/links/openFaceCheck';
import { useHiddenPage } from '#/core/pay/useHiddenPage';
import { toastStore } from '#/core/toast/toastStore';
import { render } from '#/testing/render';
import { press } from '#/testing/steps';
import { HiddenPayPage } from './HiddenPayPage';

function Check() {
  const { page, load, hideSpinner } = useHiddenPage();
  return (
    <>
      <Button label="人脸认证" onPress={() => openFaceCheck('https://check.test/', '', load)} />
      <HiddenPayPage page={page} onHandOff={hideSpinner} />
    </>
  );
}

const shownPage = () => screen.getByTestId('web-view', { includeHiddenElements: true });

test('a face check loads out of sight, anew at each start, until it hands over to the Alipay app', async () => {
  render(<Check />);
  await press('人脸认证');
  const first = shownPage();
  expect(toastStore.getSnapshot()).toHaveLength(1);
  first.props.onShouldStartLoadWithRequest({ url: 'alipays://check' });
  expect(toastStore.getSnapshot()).toEqual([]);
  expect(jest.mocked(Linking.openURL).mock.calls).toEqual([['alipays://check']]);

  await press('人脸认证');
  expect(shownPage()).not.toBe(first);
});
