/*
 * Checks that web addresses in several spellings become one https URL, and that local ones come
 * back unchanged.
 */
import { reachable } from '#/core/platform/hosts';
import { pictureAddress } from './address';

test.each(['http://a.test/1.png', '//a.test/1.png', 'a.test/1.png', ' https://a.test/1.png'])(
  '%s is loaded over https',
  (uri) => {
    // The expected URL goes through `reachable` too, so the test doesn't depend on how hosts are
    // mapped.
    expect(pictureAddress(uri)).toBe(reachable('https://a.test/1.png'));
  },
);

test.each(['data:image/png;base64,AA', 'file:///tmp/1.png', 'blob:http://localhost/1', 'content://media/1'])(
  '%s is left alone',
  (uri) => {
    expect(pictureAddress(uri)).toBe(uri);
  },
);
