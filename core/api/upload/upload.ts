import { post, postJson, service } from '#/core/api/service';

/** What a file is for. The service decides by it whether the file needs a signed address. */
export enum FileInfoType {
  FormPicture = '1',
  Evidence = '5',
  ChatPicture = '6',
  GoodsPicture = '7',
  Video = '21',
}

/** The text fields of the multipart body; the data follows them as `file`. */
export interface UploadFileForm {
  fileInfoType: `${FileInfoType}`;
  name: string;
  chunk: string;
  chunks: string;
}

export interface UploadedFile {
  FileId?: string;
  FileUrl?: string;
  IsAuthorize?: boolean;
  AuthorizeFileUrl?: string;
}

/** The result code that acknowledges every part of a file but the last. */
export const CHUNK_ACCEPTED = 8001;

export const uploadApi = service('upload', {
  /** Multipart and without a token, so it is sent by `core/uploads` and never through `call`. */
  uploadFile: post<UploadFileForm, UploadedFile>('/Api/Upload/UploadFile'),
  /** `FileSuffixList` holds the suffixes of the file's copies, which are deleted with it. */
  deleteFile: postJson<{ FileId: string; FileSuffixList?: string[] }>('/Api/Upload/DeleteOssFilesByFileId'),
});
