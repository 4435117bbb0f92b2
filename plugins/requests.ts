import { copyFileSync, mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { CodeGenerator, type ConfigPlugin, withAppDelegate, withMainApplication } from 'expo/config-plugins';

const KOTLIN_FILE = 'RequestClient.kt';
const KOTLIN_FOLDER = 'app/src/main/java/com/velmora/requests';

/** A cache without room, so that no answer reaches the disk. On an iPhone a request's own policy can't ensure that. */
const NO_CACHE = '    URLCache.shared = URLCache(memoryCapacity: 0, diskCapacity: 0, directory: nil)';

const addAbove = (anchor: RegExp, newSrc: string, src: string) =>
  CodeGenerator.mergeContents({ src, newSrc, anchor, offset: 0, tag: 'requests', comment: '//' }).contents;

/** Phones store no answers of the services, and Android repeats no write by itself. */
const withRequests: ConfigPlugin = (config) => {
  const withAndroid = withMainApplication(config, (android) => {
    const folder = join(android.modRequest.platformProjectRoot, KOTLIN_FOLDER);
    mkdirSync(folder, { recursive: true });
    copyFileSync(join(__dirname, KOTLIN_FILE), join(folder, KOTLIN_FILE));
    const { modResults } = android;
    modResults.contents = addAbove(
      /loadReactNative\(this\)/,
      '    com.velmora.requests.RequestClient.install()',
      modResults.contents,
    );
    return android;
  });
  return withAppDelegate(withAndroid, (ios) => {
    ios.modResults.contents = addAbove(/let delegate = /, NO_CACHE, ios.modResults.contents);
    return ios;
  });
};

export default withRequests;
