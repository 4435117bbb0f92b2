/*
 * Hands addresses to the system after the scheme check and then the sandbox rewrite. A refused
 * scheme or a failing `openURL` both become false, so `leaveFor` can drop the promise without an
 * unhandled rejection.
 */
import { Linking } from 'react-native';
import { reachable } from '#/core/platform/hosts';
import { type Links, mayLeaveTheApp } from '#/core/platform/linkTypes';

export const links: Links = {
  async open(url) {
    if (!mayLeaveTheApp(url)) return false;
    try {
      await Linking.openURL(reachable(url));
      return true;
    } catch {
      return false;
    }
  },
  leaveFor: (url) => void links.open(url),
  onLink(listener) {
    const subscription = Linking.addEventListener('url', ({ url }) => listener(url));
    return () => subscription.remove();
  },
  startedBy: () => Linking.getInitialURL(),
};
