import { FileInfoType } from '#/core/api/upload/upload';
import type { Failure } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { extensionOf, numericFileName } from './fileNames';
import { uploadSingleFile } from './pictures';
import type { PickingRules } from './usePictureUploads';

/** Toasts its own text in place of the service's message. */
export const explainFailedUpload = ({ kind }: Failure) =>
  ToastUtil.showText(kind === 'refusal' ? '上传失败' : '上传错误');

/** For the choice of album or camera. Pictures are uploaded one by one, and count only when all have arrived. */
export const COMMON_UPLOAD: PickingRules = {
  allOrNone: true,
  inTurn: true,
  async upload(file) {
    const name = numericFileName(extensionOf(file.uri));
    const outcome = await uploadSingleFile(file, FileInfoType.Evidence, { name, quiet: true });
    if (outcome.ok) return { ok: true, data: { fileId: '', url: outcome.data.FileUrl } };
    explainFailedUpload(outcome);
    return outcome;
  },
};
