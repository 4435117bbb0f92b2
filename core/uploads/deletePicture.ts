import { uploadApi } from '#/core/api/upload/upload';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';
import { forgetUnsent, unsentFileAt } from './unsentPictures';

interface DeleteOptions {
  /** The suffixes of the copies that go with it. */
  copies?: string[];
  /** Shows no message if the service refuses. */
  quiet?: boolean;
}

/**
 * Call before a picture is removed from a form. Deletes the picture at the service, and returns whether it may be
 * removed. A picture that was sent or that came with a record is not deleted, since goods, an order or a case may show
 * it.
 */
export async function deletePicture(address: string, { copies, quiet }: DeleteOptions = {}) {
  const FileId = unsentFileAt(address);
  if (!FileId) return true;
  const outcome = await call(uploadApi.deleteFile, { FileId, FileSuffixList: copies }, { quiet });
  // Without an answer it may be gone there, and then the service would refuse every further attempt.
  const mayLeave = outcome.ok || hasNoAnswer(outcome);
  if (mayLeave) forgetUnsent(address);
  return mayLeave;
}
