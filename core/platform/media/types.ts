import type { PermissionState } from '#/core/platform/permissionState';

export type MediaKind = 'image' | 'video';

/** A file as the album or the camera reports it. In a browser, both paths are its data URL. */
export interface MediaAsset {
  /** A kind, a MIME type or "photo", in any letter case. */
  type?: string;
  path: string;
  /** Where the album keeps it, which on Android may be a "content://" address. */
  realPath: string;
  size?: number;
  duration?: number;
  width?: number;
  height?: number;
  fileName?: string;
}

/** Each operation returns null when the user closes the picker, and rejects when it cannot be opened. */
export interface SystemPicker {
  pick(options: { kinds: MediaKind[]; limit: number; quality?: number }): Promise<MediaAsset[] | null>;
  capture(options: { kind: MediaKind; quality: number }): Promise<MediaAsset[] | null>;
}

/** `READ_ALBUM` covers all that reading pictures and videos takes, so that Android asks for it in one question. */
export type MediaPermission = 'READ_ALBUM' | 'WRITE_EXTERNAL_STORAGE' | 'CAMERA';

/** What Android shows before it asks a second time. */
export interface Rationale {
  title: string;
  message: string;
  buttonPositive: string;
}

export interface Permissions {
  apiLevel(): number;
  /**
   * Can wrongly return "blocked": for a permission that was allowed only once, or if the app was not used for long.
   * Only `request` can tell.
   */
  check(permission: MediaPermission): Promise<PermissionState>;
  request(permission: MediaPermission, rationale?: Rationale): Promise<PermissionState>;
  openSettings(): void;
}

/** The data of a file, or of a stretch of one, that is read only when it is sent. */
export interface FileData {
  size: number;
  slice(start: number, end: number): FileData;
  /** The value of the `file` field of a multipart body. */
  toFormPart(name: string, type: string): Blob;
}

export interface Files {
  open(uri: string): Promise<FileData>;
  /** An address under which other apps can open a local path. */
  getFileUri(path: string): string;
  /** Puts a picture into the photo library; a browser downloads it. Rejects with a text for the user. */
  savePicture(name: string, bytes: Uint8Array<ArrayBuffer>): Promise<void>;
}

/** Anything smaller is an error page or a stub, not a picture. */
export const MIN_PICTURE_BYTES = 100;
