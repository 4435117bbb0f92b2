import { uploadApi } from '#/core/api/upload/upload';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';
import { forgetUnsent, unsentFileAt } from './unsentPictures';

interface DeleteOptions {
  /** The suffixes of the copies that go with it. */
  copies?: string[];
  /** Says nothing when the service refuses. */
  quiet?: boolean;
}

/**
 * Deletes at the service a picture that leaves a form, and gives whether it may leave. Goods, an order or a case may show
 * one that has been sent or that came with a record, so such a picture only leaves the form.
 */
export async function deletePicture(address: string, { copies, quiet }: DeleteOptions = {}) {
  const FileId = unsentFileAt(address);
  if (!FileId) return true;
  const outcome = await call(uploadApi.deleteFile, { FileId, FileSuffixList: copies }, { quiet });
  // Without an answer it may be gone there, and then the service would refuse every further attempt.
  const mayLeave = outcome.ok || isUnheard(outcome);
  if (mayLeave) forgetUnsent(address);
  return mayLeave;
}
