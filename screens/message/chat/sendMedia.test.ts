import { uploadApi } from '#/core/api/upload/upload';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { device } from '#/core/platform/device';
import { sandbox } from '#/testing/sandbox';
import { passTime } from '#/testing/time';
import { sendMedia } from './sendMedia';

test.each([
  ['ios', 1],
  ['android', 3],
])(
  'on %s, if the chat cannot send, %d of three pictures are uploaded, and each is passed to it',
  async (os, count) => {
    jest.useFakeTimers();
    Object.assign(device, { os });
    const picture: PickedMedia = { uri: 'file:///photos/a.png', type: 'image' };
    const send = jest.fn(() => false);
    void sendMedia([picture, picture, picture], send);
    await passTime(500);
    expect(send).toHaveBeenCalledTimes(count);
    expect(sandbox.calls(uploadApi.uploadFile)).toHaveLength(count);
  },
);
