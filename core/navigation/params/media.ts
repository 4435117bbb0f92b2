export interface MediaParams {
  VideoView: undefined;
  ImageGalleryView: undefined;
  CheckpersionView: undefined;
}
