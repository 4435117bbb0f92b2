import { nativeModule } from '#/core/platform/sdk/nativeModule';

/** The background video uploaders of the native part. A build may have neither. */
export const UploadVideoModule = nativeModule('UploadVideoModule');
export const VideoUploadMoudle = nativeModule('VideoUploadMoudle');
