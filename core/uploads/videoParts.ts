import { CHUNK_ACCEPTED, FileInfoType, type UploadFileForm } from '#/core/api/upload/upload';
import type { FileData } from '#/core/platform/media/types';
import type { Outcome } from '#/core/request/outcome';
import { randomFileName } from './fileNames';
import { sendFile, withFile } from './sendFile';

const PART_BYTES = 2 * 1024 ** 2;

/** Sends one part. Returns the video's address for the last part, and "" for every other that is accepted. */
async function uploadVideoTask(
  form: UploadFileForm,
  part: FileData,
  isLast: boolean,
): Promise<Outcome<string>> {
  const outcome = await sendFile(form, part, 'video/mp4');
  if (outcome.ok) return { ok: true, data: (isLast && outcome.data.FileUrl) || '' };
  const isAccepted =
    outcome.kind === 'refusal' &&
    outcome.code === CHUNK_ACCEPTED &&
    Number(outcome.envelope.StatusCode) === 0;
  return isAccepted && !isLast ? { ok: true, data: '' } : outcome;
}

/** Sends the parts in turn, and stops at the first that is not accepted. Returns "" once cancelled. */
async function startUpload(parts: readonly FileData[], signal?: AbortSignal): Promise<Outcome<string>> {
  const form = {
    fileInfoType: FileInfoType.Video,
    name: randomFileName('mp4'),
    chunks: String(parts.length),
  };
  let outcome: Outcome<string> = { ok: true, data: '' };
  for (const [index, part] of parts.entries()) {
    if (!outcome.ok || signal?.aborted) break;
    outcome = await uploadVideoTask({ ...form, chunk: String(index) }, part, index === parts.length - 1);
  }
  return outcome;
}

export function uploadInParts(uri: string, signal?: AbortSignal): Promise<Outcome<string>> {
  return withFile(uri, (data) => {
    const parts = Array.from({ length: Math.ceil(data.size / PART_BYTES) }, (_, index) =>
      data.slice(index * PART_BYTES, (index + 1) * PART_BYTES),
    );
    return startUpload(parts, signal);
  });
}
