import { screen } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { Button } from '#/components/controls/Button';
import { toastStore } from '#/core/toast/toastStore';
import { render } from '#/testing/render';
import { press } from '#/testing/steps';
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
