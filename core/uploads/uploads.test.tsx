import { act, renderHook } from '@testing-library/react-native';
import { NativeModules, Platform } from 'react-native';
import { serviceInfoApi } from '#/core/api/consult/serviceInfo';
import { FileInfoType, uploadApi } from '#/core/api/upload/upload';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { pickPictures } from '#/core/media/pickPictures';
import { device } from '#/core/platform/device';
import { files } from '#/core/platform/media/files';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { dropLastUser, handleLogout } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { toastStore } from '#/core/toast/toastStore';
import { sandbox } from '#/testing/sandbox';
import { sizeOfFile } from '#/testing/stand-ins/fileSystem';
import { launchImageLibraryAsync, onePhoto } from '#/testing/stand-ins/imagePicker';
import { passTime, settle } from '#/testing/time';
import { batchSummary, type UploadedMedia, uploadImageForAndroidOne } from './batch';
import { type UploadedPicture, uploadImage, uploadPicture } from './pictures';
import { usePictureUploads } from './usePictureUploads';
import { cancelUploadVideo, uploadVideo } from './videos';

const PART = 2 * 1024 ** 2;
const picture: PickedMedia = { uri: 'file:///photos/a.PNG', type: 'image' };
const video: PickedMedia = { uri: '/movies/b.mov', type: 'video' };

const sent = () => sandbox.calls(uploadApi.uploadFile).map(({ body }) => body);
function watchToasts() {
  const showText = jest.spyOn(ToastUtil, 'showText');
  return () => showText.mock.calls.flat();
}

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] }));

describe('pictures', () => {
  test('go under a random name that keeps the extension, and evidence comes back signed', async () => {
    const outcome = await uploadPicture(picture, '5');
    expect(sent()).toMatchObject([
      { fileInfoType: '5', chunk: '0', chunks: '1', name: expect.stringMatching(/^[0-9a-f]{32}\.PNG$/) },
    ]);
    expect(outcome).toMatchObject({ ok: true, data: { url: expect.stringContaining('AccessKeyId') } });
  });

  test.each([
    [FileInfoType.GoodsPicture, '//img/a.png'],
    [FileInfoType.Evidence, '//img/a.png?Expires=1'],
  ])('a picture of type %s is kept by the address %s', async (type, url) => {
    const data = { FileId: '1', FileUrl: '//img/a.png', AuthorizeFileUrl: '//img/a.png?Expires=1' };
    sandbox.override(uploadApi.uploadFile, { data: { ...data, IsAuthorize: true } });
    expect(await uploadPicture(picture, type)).toEqual({ ok: true, data: { fileId: '1', url } });
  });

  test.each([
    [1, true, []],
    [2, false, ['请检查您的网络是否已经连接']],
  ])('after %d lost answers one has arrived: %s', async (times, ok, said) => {
    const toasts = watchToasts();
    sandbox.override(uploadApi.uploadFile, { loseAnswer: true, times });
    expect(await uploadPicture(picture, FileInfoType.Evidence)).toMatchObject({ ok });
    await passTime(200);
    expect(toasts()).toEqual(said);
    expect(sent()).toHaveLength(2);
  });

  test('a 4001 is shown like any refusal, renews nothing, and fails the whole set', async () => {
    const toasts = watchToasts();
    await sandbox.signIn('buyer');
    sandbox.override(uploadApi.uploadFile, { code: 4001, message: '上传凭证失效', times: 1 });
    expect(await uploadImage([picture, picture])).toMatchObject({ ok: false, code: 4001 });
    await passTime(200);
    expect(toasts()).toEqual(['上传凭证失效']);
    expect(sandbox.calls()).toHaveLength(2);
  });
});

describe('a video', () => {
  test.each([
    [2 * PART, ['0', '1']],
    [2 * PART + 1, ['0', '1', '2']],
  ])('of %d bytes is sent in parts %j and stored whole', async (size, chunks) => {
    sizeOfFile.mockReturnValue(size);
    const address = await uploadVideo(video);
    expect(sent()).toMatchObject(
      chunks.map((chunk) => ({ chunk, chunks: String(chunks.length), fileInfoType: '21' })),
    );
    const stored = await fetch(`https:${address?.replace(/^https?:/, '')}`);
    expect((await stored.arrayBuffer()).byteLength).toBe(size);
  });

  test('stops at a part that is refused, and says so', async () => {
    const toasts = watchToasts();
    sizeOfFile.mockReturnValue(3 * PART);
    sandbox.override(uploadApi.uploadFile, { code: 500, message: '存储已满', times: 1 });
    expect(await uploadVideo(video)).toBeUndefined();
    await passTime(200);
    expect(sent()).toHaveLength(1);
    expect(toasts()).toEqual(['视频上传失败，请检查网络后重试']);
  });

  test("in a browser ends its progress and shows the refusal's own words", async () => {
    Object.assign(device, { os: 'web' });
    sandbox.override(uploadApi.uploadFile, { code: 500, message: '存储已满' });
    const upload = uploadVideo(video);
    expect(toastStore.getSnapshot()).toMatchObject([{ kind: 'loading', content: '上传中...' }]);
    expect(await upload).toBeUndefined();
    await passTime(200);
    expect(toastStore.getSnapshot()).toMatchObject([{ kind: 'text', content: '存储已满' }]);
  });

  test('can be cancelled on iOS only', async () => {
    sizeOfFile.mockReturnValue(2 * PART);
    const upload = uploadVideo(video);
    cancelUploadVideo();
    expect(Boolean(await upload)).toBe(Platform.OS !== 'ios');
  });
});

describe("the phone's own uploader", () => {
  const ADDRESS = expect.stringMatching(/\/Api\/Upload\/UploadFile$/);
  const answering = (address: string) =>
    jest.fn((_to: string, _kind: string, _file: unknown, done: (address: string) => void) => done(address));

  afterEach(() => {
    delete NativeModules.UploadVideoModule;
    delete NativeModules.VideoUploadMoudle;
  });

  test.each([
    ['//v.mp4', '//v.mp4'],
    ['', undefined],
  ])('that answers %j gives %j', async (answer, address) => {
    const isIos = Platform.OS === 'ios';
    const uploadVideoWithUrl = answering(answer);
    NativeModules[isIos ? 'UploadVideoModule' : 'VideoUploadMoudle'] = { uploadVideoWithUrl };
    expect(await uploadVideo(video)).toBe(address);
    expect(uploadVideoWithUrl).toHaveBeenCalledWith(
      ADDRESS,
      '21',
      isIos ? video : video.uri,
      expect.anything(),
    );
    expect(sent()).toEqual([]);
  });

  test("takes the videos of Android's batch as file addresses, and is closed after it", async () => {
    Object.assign(device, { os: 'android' });
    const uploader = { uploadVideoWithUrlNew: answering('//v.mp4'), closeUpload: jest.fn() };
    NativeModules.VideoUploadMoudle = uploader;
    expect(await uploadImageForAndroidOne([video])).toEqual([{ Url: '//v.mp4', Type: 4 }]);
    expect(uploader.uploadVideoWithUrlNew).toHaveBeenCalledWith(
      ADDRESS,
      '21',
      'file:///movies/b.mov',
      expect.anything(),
    );
    expect(uploader.closeUpload).toHaveBeenCalledTimes(1);
  });

  test("sends no more of a user's batch once another has logged in", async () => {
    Object.assign(device, { os: 'android' });
    const uploadVideoWithUrlNew = jest.fn();
    NativeModules.VideoUploadMoudle = { uploadVideoWithUrlNew };
    void uploadImageForAndroidOne([video, picture]);
    handleLogout();
    await dropLastUser(() => Promise.resolve());
    uploadVideoWithUrlNew.mock.lastCall?.at(-1)('//v.mp4');
    await settle();
    expect(sent()).toEqual([]);
  });
});

describe('a batch', () => {
  test('tries a video three times, goes on, and ends with a summary', async () => {
    const toasts = watchToasts();
    sandbox.override(uploadApi.uploadFile, { code: 500, message: '存储已满', times: 3 });
    expect(await uploadImageForAndroidOne([video, picture])).toEqual([
      { Url: '', Type: 4, failed: true },
      { Url: expect.stringContaining('/uploads/'), Type: 2 },
    ]);
    await passTime(200);
    expect(toasts()).toEqual([
      '视频上传失败，正在重试 (1/2)...',
      '视频上传失败，正在重试 (2/2)...',
      '1 个视频上传失败，1 个上传成功',
    ]);
  });

  const lostVideo: UploadedMedia = { Url: '', Type: 4, failed: true };
  const lostPicture: UploadedMedia = { Url: '', Type: 2 };
  const goodVideo: UploadedMedia = { Url: '//v', Type: 4 };
  test.each([
    [[lostPicture, goodVideo], undefined],
    [[lostVideo, goodVideo], '1 个视频上传失败，其余上传成功'],
    [[lostVideo, lostPicture, goodVideo], '1 个视频上传失败，1 个上传成功'],
    [[lostPicture, lostVideo], '视频上传失败，请检查网络后重试'],
  ])('never counts a lost picture as uploaded (%#)', (results, summary) => {
    expect(batchSummary(results)).toBe(summary);
  });
});

describe('a grid of pictures', () => {
  async function userPicks(count: number) {
    const { assets } = await launchImageLibraryAsync();
    launchImageLibraryAsync.mockResolvedValue({ canceled: false, assets: Array(count).fill(assets[0]) });
  }

  const pickTwo = async () => [picture, picture];

  test.each([
    [true, 0],
    [false, 2],
  ])('with allOrNone %s keeps %d of three when one fails', async (allOrNone, kept) => {
    await userPicks(3);
    sandbox.override(uploadApi.uploadFile, { code: 500, message: '存储已满', times: 1 });
    const { result } = renderHook(() => usePictureUploads({ max: 6, allOrNone }));
    await act(() => result.current.pick());
    expect(result.current.pictures).toHaveLength(kept);
  });

  test('overlapping picks never pass the maximum, and a surplus is refused', async () => {
    const toasts = watchToasts();
    await userPicks(2);
    const { result } = renderHook(() => usePictureUploads({ max: 3 }));
    await act(() => Promise.all([result.current.pickFrom(pickTwo), result.current.pickFrom(pickTwo)]));
    expect(result.current.pictures).toHaveLength(3);

    act(() => result.current.pictures.slice(2).forEach(result.current.remove));
    await act(() => result.current.pick());
    expect(result.current.pictures).toHaveLength(2);
    expect(toasts()).toEqual(['最大可选择1张照片']);
  });

  test('with allOrNone, a pick that another has left too little room for is refused whole', async () => {
    const toasts = watchToasts();
    const { result } = renderHook(() => usePictureUploads({ max: 3, allOrNone: true }));
    await act(() => Promise.all([result.current.pickFrom(pickTwo), result.current.pickFrom(pickTwo)]));
    expect(result.current.pictures).toHaveLength(2);
    expect(toasts()).toEqual(['最大可选择1张照片']);
  });

  test('in turn, a pick ends with its first failure', async () => {
    await userPicks(3);
    const arrived: UploadedPicture = { fileId: '1', url: '//1.png' };
    const upload = jest
      .fn()
      .mockResolvedValueOnce({ ok: true, data: arrived })
      .mockResolvedValue({ ok: false });
    const { result } = renderHook(() => usePictureUploads({ max: 6, inTurn: true, upload }));
    await act(() => result.current.pick());
    expect(upload).toHaveBeenCalledTimes(2);
    expect(result.current.pictures).toEqual([arrived]);
  });

  test('a surplus can be cut in silence', async () => {
    const toasts = watchToasts();
    await userPicks(3);
    const { result } = renderHook(() => usePictureUploads({ max: 2 }));
    await act(() => result.current.pickFrom((room) => pickPictures(room, { cutsSurplus: true })));
    expect(result.current.pictures).toHaveLength(2);
    expect(toasts()).toEqual([]);
  });

  test.each([
    ['4.0.7', { android: 1, ios: 6 }],
    ['4.0.8', { android: 6, ios: 6 }],
  ])('version %s limits a pick to %j', async (version, limits) => {
    jest.replaceProperty(device, 'version', version);
    const { result } = renderHook(() => usePictureUploads({ max: 6 }));
    await act(() => result.current.pick());
    const selectionLimit = Platform.OS === 'ios' ? limits.ios : limits.android;
    expect(launchImageLibraryAsync).toHaveBeenCalledWith(expect.objectContaining({ selectionLimit }));
  });

  test('many pictures go three at a time', async () => {
    await userPicks(7);
    const underWay: (() => void)[] = [];
    const upload = () =>
      new Promise<Outcome<UploadedPicture>>((resolve) => {
        underWay.push(() => resolve({ ok: true, data: { fileId: '', url: '//1.png' } }));
      });
    const { result } = renderHook(() => usePictureUploads({ max: 9, allOrNone: true, upload }));
    const picking = result.current.pick();
    for (const due of [3, 3, 1]) {
      await act(settle);
      expect(underWay).toHaveLength(due);
      for (const arrive of underWay.splice(0)) arrive();
    }
    await act(() => picking);
    expect(result.current.pictures).toHaveLength(7);
  });

  test.each([
    ['waits for those on their way', undefined, 2],
    ['gets none when one of these fails', { code: 500, message: '存储已满', times: 1 }, undefined],
  ])('a press that sends pictures %s', async (_case, failure, count) => {
    await userPicks(2);
    if (failure) sandbox.override(uploadApi.uploadFile, failure);
    const { result } = renderHook(() => usePictureUploads({ max: 9 }));
    const release = sandbox.hold(uploadApi.uploadFile);
    const picking = result.current.pick();
    await act(settle);
    const arrival = result.current.whenArrived();
    release();
    await act(() => picking);
    expect((await arrival)?.length).toBe(count);
  });

  const inCloud = () => Promise.reject(new Error('The photo could not be fetched'));
  const givenUp = async () => ({ canceled: true, assets: [] });
  test.each([
    ['gets those that have been', onePhoto, 1, []],
    ['gets none when one cannot be read', inCloud, undefined, ['读取失败，请重新选择']],
    ['goes on when none was chosen', givenUp, 0, []],
  ])('a press waits for pictures that the phone converts, and %s', async (_case, result, count, said) => {
    const toasts = watchToasts();
    let convert = () => {};
    const conversion = new Promise<void>((resolve) => {
      convert = resolve;
    });
    launchImageLibraryAsync.mockImplementation(() => conversion.then(result));
    const { result: grid } = renderHook(() => usePictureUploads({ max: 9 }));
    const picking = grid.current.pick();
    await act(settle);
    expect(grid.current.isUploading).toBe(true);
    const arrival = grid.current.whenArrived();
    convert();
    await act(() => picking);
    expect((await arrival)?.length).toBe(count);
    expect(grid.current.isUploading).toBe(false);
    expect(toasts()).toEqual(said);
  });

  test.each([
    ['that the phone never hands over', () => launchImageLibraryAsync.mockReturnValue(new Promise(() => {}))],
    ['that the service has yet to confirm', () => sandbox.hold(uploadApi.uploadFile)],
  ])('pictures %s can be taken back, and then hold up no press', async (_case, delayThem) => {
    const release = delayThem();
    const { result: grid } = renderHook(() => usePictureUploads({ max: 9 }));
    void grid.current.pick();
    await act(settle);
    const arrival = grid.current.whenArrived();
    await act(async () => grid.current.takeBack());
    expect(await arrival).toEqual([]);
    expect(grid.current.isUploading).toBe(false);

    if (typeof release === 'function') release();
    await act(settle);
    expect(grid.current.pictures).toEqual([]);
  });

  async function uploaded() {
    const outcome = await uploadPicture(picture, FileInfoType.Evidence);
    return outcome.ok ? outcome.data : { fileId: '', url: '' };
  }

  test('a picture can stay until the service has deleted it, and is asked about once', async () => {
    const own = await uploaded();
    sandbox.override(uploadApi.deleteFile, { code: 1, message: '删除失败', times: 1 });
    const { result } = renderHook(() => usePictureUploads({ max: 3, initial: [own], deletion: 'first' }));
    await act(() => result.current.remove(own));
    expect(result.current.pictures).toEqual([own]);

    await act(() => Promise.all([result.current.remove(own), result.current.remove(own)]));
    expect(result.current.pictures).toEqual([]);
    const deletion = { body: { FileId: own.fileId, FileSuffixList: ['_watermark'] } };
    expect(sandbox.calls(uploadApi.deleteFile)).toMatchObject([deletion, deletion]);
  });

  test('a picture whose deletion got no answer leaves the grid', async () => {
    const own = await uploaded();
    sandbox.override(uploadApi.deleteFile, { loseAnswer: true });
    const { result } = renderHook(() => usePictureUploads({ max: 3, initial: [own], deletion: 'first' }));
    await act(() => result.current.remove(own));
    expect(result.current.pictures).toEqual([]);
  });

  test('a picture that was sent, or came with a record, only leaves the grid', async () => {
    const [inCase, inForm] = [await uploaded(), await uploaded()];
    const stored = { fileId: 'stored', url: '//img.velmora.test/stored.png' };
    // A form keeps an address behind the file's id and without its scheme.
    const ImageList = [inCase.url, `${inForm.fileId}${inForm.url.replace('https:', '')}`];
    sandbox.override(serviceInfoApi.create, { drop: true });
    await call(serviceInfoApi.create, { OrderId: '1', Title: '', Desc: '', Mobile: '', ImageList });

    for (const deletion of ['first', 'behind'] as const) {
      const initial = [inCase, inForm, stored];
      const { result } = renderHook(() => usePictureUploads({ max: 3, initial, deletion }));
      for (const each of initial) await act(() => result.current.remove(each));
      result.current.commit();
      expect(result.current.pictures).toEqual([]);
    }
    expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);
  });

  test('deletes a picture that the owner holds only on commit', async () => {
    const held = await uploaded();
    const { result } = renderHook(() => usePictureUploads({ max: 3, initial: [held] }));
    await act(() => result.current.remove(held));
    await settle();
    expect(sandbox.calls(uploadApi.deleteFile)).toEqual([]);
    result.current.commit();
    await settle();
    expect(sandbox.calls(uploadApi.deleteFile)).toMatchObject([{ body: { FileId: held.fileId } }]);
  });
});

test('a local path is shared through the file provider on recent Android', () => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(29);
  expect(files.getFileUri('/sdcard/a.mp4')).toBe(
    Platform.OS === 'android'
      ? 'content://com.velmora.app.fileprovider/external_root/sdcard/a.mp4'
      : 'file:///sdcard/a.mp4',
  );
});
