/*
 * Checks both ways in which a failed picture gets another chance: the return to the app, and the
 * timer whose pauses double.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { Image } from 'expo-image';
import { leaveAndReturn } from '#/testing/phone';
import { render } from '#/testing/render';
import { passTime } from '#/testing/time';
import { Picture } from './Picture';

test('a picture that could not be loaded is tried again when the app comes back', async () => {
  render(<Picture uri="https://a.test/1.png" label="头像" />);
  const picture = () => screen.getByLabelText('头像');
  fireEvent(picture(), 'error', { nativeEvent: { error: '' } });
  // The label now belongs to the fallback box, which has no source.
  expect(picture()).not.toHaveProp('source');

  await leaveAndReturn();
  expect(picture()).toHaveProp('source');
});

test('a picture that could not be loaded is tried again by itself, ever more rarely', async () => {
  jest.useFakeTimers();
  render(<Picture uri="https://a.test/1.png" />);
  // Looked up by type, because the hidden picture of a retry has no label.
  const pictures = () => screen.UNSAFE_queryAllByType(Image);
  const [failed] = pictures();
  if (failed) fireEvent(failed, 'error', { nativeEvent: { error: '' } });
  expect(pictures()).toHaveLength(0);
  await passTime(10_000);
  const [again] = pictures();
  // The second pause lasts 20 seconds, so after 15 the first retry is still in place.
  await passTime(15_000);
  expect(pictures()).toEqual([again]);
  if (again) fireEvent(again, 'load', { source: { width: 1, height: 1 } });
  // The load cleared the failure, which removed the retry and its timer.
  await passTime(60_000);
  expect(pictures()).toHaveLength(1);
});
