import type { AreaScreens } from '#/core/navigation/routes';
import { CheckpersionView } from './CheckpersionView';
import { ImageGalleryView } from './gallery/ImageGalleryView';
import { VideoView } from './VideoView';

export const screens: AreaScreens<'media'> = { CheckpersionView, ImageGalleryView, VideoView };
