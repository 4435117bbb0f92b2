import { testSpy } from './state';

export const SaveFormat = { JPEG: 'jpeg' };

const converted = async () => ({ uri: 'file:///cache/converted.jpg', width: 750, height: 1334 });

export const ImageManipulator = {
  manipulate: testSpy((_uri: string) => ({ renderAsync: async () => ({ saveAsync: converted }) })),
};
