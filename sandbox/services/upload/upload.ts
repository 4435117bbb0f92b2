/*
 * Takes a file whole or in chunks, and deletes files by id. A chunk is handed to
 * `uploads.addPart`, and the addresses are returned once that yields a complete file.
 */
import { CHUNK_ACCEPTED, FileInfoType, uploadApi } from '#/core/api/upload/upload';
import { refuse, serve } from '#/sandbox/gateway/handlers';
import { isFile, toNumber } from '#/sandbox/gateway/params';

/** Files for these purposes get a signed address. */
const SIGNED: string[] = [FileInfoType.Evidence];

export const upload = serve(uploadApi, {
  async uploadFile(form, { world: { uploads } }) {
    const data = 'file' in form ? form.file : undefined;
    if (!isFile(data) || data.size === 0 || !form.name) return refuse('请选择要上传的文件');
    const index = toNumber(form.chunk);
    // Without `chunks` the count is 1. Indexes start at 0, so of three chunks 0, 1 and 2 pass, and
    // 3 is refused.
    const count = toNumber(form.chunks, 1);
    if (index < 0 || index >= count) return refuse('分片序号不正确');

    const file = uploads.addPart(form.name, index, count, Buffer.from(await data.arrayBuffer()));
    // No file yet means that parts are missing. After the last index that is an error; before it,
    // it is the normal answer, sent as a refusal with the code `CHUNK_ACCEPTED`.
    if (!file)
      return index === count - 1 ? refuse('文件不完整，请重新上传') : refuse('分片上传成功', CHUNK_ACCEPTED);

    const IsAuthorize = SIGNED.includes(form.fileInfoType);
    return {
      FileId: file.id,
      FileUrl: uploads.address(file),
      IsAuthorize,
      AuthorizeFileUrl: IsAuthorize ? uploads.signedAddress(file) : '',
    };
  },

  deleteFile: ({ FileId }, { world }) => world.uploads.remove(FileId) || refuse('文件不存在'),
});
