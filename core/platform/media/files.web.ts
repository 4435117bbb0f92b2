/*
 * Works on blobs in memory: `open` decodes a data URL through `fetch`, and slices are cut from the
 * resulting blob. `savePicture` starts a download and resolves without waiting for it to end.
 */
import type { FileData, Files } from './types';

const DOWNLOAD_GRACE_MS = 10_000;

const base64ToBlob = async (dataAddress: string) => (await fetch(dataAddress)).blob();

const dataOf = (blob: Blob): FileData => ({
  size: blob.size,
  slice: (start, end) => dataOf(blob.slice(start, end)),
  // `Blob.slice` drops the MIME type, so a slice takes the `type` argument, while a whole file
  // keeps its own type.
  toFormPart: (name, type) => new File([blob], name, { type: blob.type || type }),
});

export const files: Files = {
  open: async (dataAddress) => dataOf(await base64ToBlob(dataAddress)),

  getFileUri: (path) => `file://${path}`,

  async savePicture(name, bytes) {
    const link = document.createElement('a');
    link.href = URL.createObjectURL(new Blob([bytes], { type: 'image/jpeg' }));
    link.download = name;
    link.click();
    // Revoke the address later: the browser starts reading it only after the click has returned.
    setTimeout(() => URL.revokeObjectURL(link.href), DOWNLOAD_GRACE_MS);
  },
};
