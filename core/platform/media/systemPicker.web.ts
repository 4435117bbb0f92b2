import type { MediaAsset, MediaKind, SystemPicker } from './types';

function chooseFiles(kinds: MediaKind[], { multiple = false, capture = false }) {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = kinds.map((kind) => `${kind}/*`).join(',');
  input.multiple = multiple;
  input.hidden = true;
  if (capture) input.capture = 'environment';

  return new Promise<File[]>((resolve) => {
    const finish = () => {
      input.remove();
      resolve([...(input.files ?? [])]);
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    // Safari reports the choice only to an input that is in the document.
    document.body.append(input);
    input.click();
  });
}

function readDataAddress(file: File) {
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

/** A file that the browser cannot decode is still handed on, only without its measures. */
function measure(file: File) {
  const source = URL.createObjectURL(file);
  const measures = new Promise<Pick<MediaAsset, 'width' | 'height' | 'duration'>>((resolve) => {
    if (file.type.startsWith('video/')) {
      const video = document.createElement('video');
      video.onloadedmetadata = () =>
        resolve({ width: video.videoWidth, height: video.videoHeight, duration: video.duration * 1000 });
      video.onerror = () => resolve({});
      video.src = source;
    } else {
      const image = new Image();
      image.onload = () => resolve({ width: image.naturalWidth, height: image.naturalHeight });
      image.onerror = () => resolve({});
      image.src = source;
    }
  });
  return measures.finally(() => URL.revokeObjectURL(source));
}

async function toAsset(file: File): Promise<MediaAsset> {
  const [address, measures] = await Promise.all([readDataAddress(file), measure(file)]);
  return {
    type: file.type,
    path: address,
    realPath: address,
    size: file.size,
    fileName: file.name,
    ...measures,
  };
}

async function choose(kinds: MediaKind[], options: { multiple?: boolean; capture?: boolean }) {
  const chosen = await chooseFiles(kinds, options);
  // `accept` is only a hint: the file dialog also offers "all files".
  const files = chosen.filter((file) => kinds.some((kind) => file.type.startsWith(`${kind}/`)));
  return files.length > 0 ? Promise.all(files.map(toAsset)) : null;
}

/** A file input takes one file or any number, so more than `limit` can come back. */
export const systemPicker: SystemPicker = {
  pick: ({ kinds, limit }) => choose(kinds, { multiple: limit > 1 }),
  capture: ({ kind }) => choose([kind], { capture: true }),
};
