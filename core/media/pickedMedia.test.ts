import { fromAndroidAlbum, sizeComplaint, toPickedMedia } from './pickedMedia';

test.each([
  ['image', 10_485_760, undefined],
  ['image', 10_485_761, '图片大小不能超过10M'],
  ['image', undefined, undefined],
  ['video', 1_073_741_824, undefined],
  ['video', 1_073_741_825, '视频大小不能超过1G'],
] as const)('an %s of %s bytes: %s', (type, fileSize, complaint) => {
  expect(sizeComplaint({ uri: '', type, fileSize })).toBe(complaint);
});

test.each([
  ['image', 'file:///cache/a.jpg', 'file:///cache/a.jpg'],
  ['image', '/cache/a.jpg', 'file:///media/1'],
  ['video', 'file:///cache/a.mp4', 'content://media/1'],
])("the Android album's %s at %s is read from %s", (type, path, uri) => {
  expect(fromAndroidAlbum({ type, path, realPath: 'content://media/1' }).uri).toBe(uri);
});

test.each([
  ['PHOTO', 'image'],
  ['Video/mp4', 'video'],
  [undefined, 'image'],
])('a capture of type %s is an %s', (type, kind) => {
  expect(toPickedMedia({ type, path: '', realPath: '' }).type).toBe(kind);
});
