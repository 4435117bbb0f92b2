import { uploadApi } from '#/core/api/upload/upload';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { sandbox } from '#/testing/sandbox';
import { sendMedia } from './sendMedia';

test('a batch ends with the first picture that its chat does not take', async () => {
  Object.assign(device, { os: 'ios' });
  const picture: PickedMedia = { uri: 'file:///photos/a.png', type: 'image' };
  const send = jest.fn(() => false);
  await sendMedia([picture, picture, picture], send);
  expect(send).toHaveBeenCalledTimes(1);
  expect(sandbox.calls(uploadApi.uploadFile)).toHaveLength(1);
});
