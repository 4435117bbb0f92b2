import { type UploadedFile, type UploadFileForm, uploadApi } from '#/core/api/upload/upload';
import { files } from '#/core/platform/media/files';
import type { FileData } from '#/core/platform/media/types';
import { exchange } from '#/core/request/exchange';
import { transportFailure } from '#/core/request/failures';
import type { Outcome } from '#/core/request/outcome';
import { requestTo } from '#/core/request/send';
import { forCurrentUser } from '#/core/session/owner';

/** Ten megabytes over a poor mobile connection take far longer than any ordinary call. */
const UPLOAD_TIME_LIMIT_MS = 180_000;

export const uploadAddress = requestTo(uploadApi.uploadFile).address;

/** The one multipart request. It carries no token, and leaves a refusal's message to its caller. */
export async function sendFile(
  form: UploadFileForm,
  data: FileData,
  type: string,
  { isSilent = false } = {},
): Promise<Outcome<UploadedFile>> {
  const body = new FormData();
  for (const [field, value] of Object.entries(form)) body.append(field, value);
  body.append('file', data.toFormPart(form.name, type));

  // No "Content-Type": the HTTP client writes it, together with its boundary.
  const reply = await forCurrentUser(
    exchange<UploadedFile | null>(
      uploadAddress,
      { method: 'POST', headers: { Accept: 'application/json' }, body },
      { timeLimitMs: UPLOAD_TIME_LIMIT_MS, isSilent },
    ),
  );
  return reply.ok ? { ok: true, data: reply.data.ResultData ?? {} } : reply;
}

/** Runs `send` on a picked file's data. If the file can't be read, fails like a request without an answer. */
export function withFile<Data>(
  uri: string,
  send: (data: FileData) => Promise<Outcome<Data>>,
): Promise<Outcome<Data>> {
  return files.open(uri).then(send, transportFailure);
}
