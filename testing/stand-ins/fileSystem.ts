import { testSpy } from './state';

/** The size of every local file that the app has not written itself. */
export const sizeOfFile = testSpy((_uri: string) => 2048);

export const Paths = { cache: 'file:///cache' };
export const FileMode = { ReadOnly: 'r' };

export class File {
  readonly uri: string;
  exists = true;
  size: number;

  constructor(...segments: string[]) {
    this.uri = segments.join('/');
    this.size = sizeOfFile(this.uri);
  }

  write(bytes: Uint8Array) {
    this.size = bytes.length;
  }

  delete() {
    this.exists = false;
  }
}
