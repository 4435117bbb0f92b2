import { fireEvent, screen } from '@testing-library/react-native';
import { leaveAndReturn } from '#/testing/phone';
import { render } from '#/testing/render';
import { Picture } from './Picture';

test('a picture that could not be loaded is tried again when the app comes back', async () => {
  render(<Picture uri="https://a.test/1.png" label="头像" />);
  const picture = () => screen.getByLabelText('头像');
  fireEvent(picture(), 'error', { nativeEvent: { error: '' } });
  expect(picture()).not.toHaveProp('source');

  await leaveAndReturn();
  expect(picture()).toHaveProp('source');
});
