import { FileInfoType, type UploadedFile } from '#/core/api/upload/upload';
import type { PickedMedia } from '#/core/media/pickedMedia';
import { handleRefusal, toastSoon, transportFailure } from '#/core/request/failures';
import { hasNoAnswer, type Outcome } from '#/core/request/outcome';
import { fewAtOnce } from './fewAtOnce';
import { extensionOf, randomFileName } from './fileNames';
import { sendFile, withFile } from './sendFile';
import { recordUploaded } from './unsentPictures';

type Picked = Pick<PickedMedia, 'uri'>;

export interface UploadedPicture {
  /** Empty if there is nothing to delete: the picture came with a record, or stays at the service anyway. */
  fileId: string;
  url: string;
}

interface UploadOptions {
  /** By default 32 random hexadecimal digits and the file's extension. */
  name?: string;
  /** Leaves a refusal's message to the caller. */
  quiet?: boolean;
}

interface PictureOptions extends UploadOptions {
  /** The picture is shown for longer than a signed address lasts, as with goods. */
  isLasting?: boolean;
}

/** Uploads one picture. A 4001 is a refusal like any other here: there is no token to renew. */
export async function uploadSingleFile(
  file: Picked,
  fileInfoType: `${FileInfoType}`,
  { name = randomFileName(extensionOf(file.uri)), quiet = false }: UploadOptions = {},
): Promise<Outcome<UploadedFile & { FileUrl: string }>> {
  const form = { fileInfoType, name, chunk: '0', chunks: '1' };
  const outcome = await withFile(file.uri, async (data) => {
    const sent = await sendFile(form, data, 'image/jpeg', { isSilent: true });
    // Retry once, since one lost answer would fail a batch of sixty. A duplicate at the service is harmless, since
    // nothing shows it.
    return hasNoAnswer(sent) ? sendFile(form, data, 'image/jpeg') : sent;
  });
  if (outcome.ok) {
    const FileUrl = outcome.data.FileUrl || outcome.data.AuthorizeFileUrl;
    // A success that names no file is no readable answer.
    return FileUrl ? { ok: true, data: { ...outcome.data, FileUrl } } : transportFailure();
  }
  if (outcome.kind === 'refusal') {
    handleRefusal(outcome);
    if (!quiet) toastSoon(outcome.message);
  }
  return outcome;
}

/**
 * As `uploadSingleFile`, but returns what a form keeps. Until the form has been sent, `deletePicture` deletes the
 * picture.
 */
export async function uploadPicture(
  file: Picked,
  fileInfoType: `${FileInfoType}`,
  { isLasting = fileInfoType === FileInfoType.GoodsPicture, ...options }: PictureOptions = {},
): Promise<Outcome<UploadedPicture>> {
  const outcome = await uploadSingleFile(file, fileInfoType, options);
  if (!outcome.ok) return outcome;
  const { FileId = '', FileUrl, IsAuthorize, AuthorizeFileUrl } = outcome.data;
  const url = (IsAuthorize && !isLasting && AuthorizeFileUrl) || FileUrl;
  recordUploaded(url, FileId);
  return { ok: true, data: { fileId: FileId, url } };
}

/** Uploads one chat picture. Returns its address. */
export async function uploadImageTask(picture: Picked, name?: string): Promise<Outcome<string>> {
  const outcome = await uploadSingleFile(picture, FileInfoType.ChatPicture, { name });
  return outcome.ok ? { ok: true, data: outcome.data.FileUrl } : outcome;
}

/** Uploads chat pictures. Returns their addresses in order, or the first failure. */
export async function uploadImage(pictures: readonly Picked[]): Promise<Outcome<string[]>> {
  const addresses: string[] = [];
  for (const outcome of await fewAtOnce(pictures, (picture) => uploadImageTask(picture))) {
    if (!outcome.ok) return outcome;
    addresses.push(outcome.data);
  }
  return { ok: true, data: addresses };
}
