import { testSpy } from './state';

const granted = async () => ({ status: 'granted', granted: true, canAskAgain: true });

export const onePhoto = async () => ({
  canceled: false,
  assets: [
    {
      uri: 'file:///photos/screenshot.png',
      fileName: 'screenshot.png',
      mimeType: 'image/png',
      type: 'image',
      fileSize: 2048,
      width: 750,
      height: 1334,
    },
  ],
});

export const UIImagePickerPreferredAssetRepresentationMode = { Compatible: 'compatible' };
export const VideoExportPreset = { H264_1920x1080: 7 };

export const getCameraPermissionsAsync = testSpy(granted);
export const requestCameraPermissionsAsync = testSpy(granted);
export const getMediaLibraryPermissionsAsync = testSpy(granted);
export const requestMediaLibraryPermissionsAsync = testSpy(granted);
export const launchCameraAsync = testSpy(onePhoto);
export const launchImageLibraryAsync = testSpy(onePhoto);
