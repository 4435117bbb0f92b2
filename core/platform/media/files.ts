/*
 * Reads picked files in stretches and saves pictures to the album through a temporary file in the
 * cache. `open` only checks that the file exists and notes its size; data is read when `bytes` of
 * a stretch or of its form part is called.
 */
import { applicationId } from 'expo-application';
import { File, FileMode, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { addToAlbum } from './album';
import { type FileData, type Files, MIN_PICTURE_BYTES } from './types';

const SCOPED_STORAGE_API_LEVEL = 29;

/** A video may weigh a gigabyte, so only the stretch being sent is ever in memory. */
function stretchOf(file: File, offset: number, size: number): FileData {
  async function bytes() {
    const handle = file.open(FileMode.ReadOnly);
    try {
      handle.offset = offset;
      return handle.readBytes(size);
    } finally {
      handle.close();
    }
  }

  return {
    size,
    // Both bounds count from the start of this stretch, and `end` is cut to its size. In a stretch
    // at offset 100 with size 50, `slice(10, 80)` starts at 110 and holds 40 bytes.
    slice: (start, end) => stretchOf(file, offset + start, Math.min(end, size) - start),
    // Expo's `fetch` reads a part through `bytes()`. It does not know React Native's `{ uri }` parts.
    toFormPart: (name, type) => ({ name, type, size, bytes }) as Partial<Blob> as Blob,
  };
}

export const files: Files = {
  async open(uri) {
    const file = new File(uri);
    if (!file.exists) throw new Error('The picked file is gone');
    return stretchOf(file, 0, file.size);
  },

  getFileUri(path) {
    if (Platform.OS !== 'android' || Platform.Version < SCOPED_STORAGE_API_LEVEL) return `file://${path}`;
    return `content://${applicationId}.fileprovider/external_root/${path.replace(/^\//, '')}`;
  },

  async savePicture(name, bytes) {
    const file = new File(Paths.cache, name);
    file.write(bytes);
    if (!file.exists) throw new Error('文件写入后不存在');
    try {
      // Checked inside the `try`, so that a picture that is too small is also deleted from the
      // cache.
      if (file.size < MIN_PICTURE_BYTES) throw new Error(`文件大小异常: ${file.size} bytes`);
      await addToAlbum(file.uri);
    } finally {
      file.delete();
    }
  },
};
