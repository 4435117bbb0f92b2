import { useEffect, useState } from 'react';
import { mobileSiteUrl } from '#/core/constants/settings';
import { inTime } from '#/core/dates/spans';
import { cookies } from '#/core/platform/cookies';
import { LoginTool } from '#/core/session/LoginTool';
import { isOwnPage } from './pageAddress';

/** A phone's cookie store can stay silent before its first web view, and a page must show all the same. */
const LIMIT_MS = 2000;

async function handOverSession() {
  const refreshToken = await LoginTool.getRefreshToken();
  if (refreshToken) await cookies.set(mobileSiteUrl, 'refreshToken', refreshToken);
}

/**
 * The mobile site knows its user by a cookie. Whoever opens one of its pages, it must be there before the page loads, or a
 * logged-in user is greeted as a guest. Tells whether this one may load: what others serve waits for nothing.
 */
export function useSessionCookie(url: string) {
  const [isSet, setSet] = useState(false);
  useEffect(() => void inTime(handOverSession(), LIMIT_MS, undefined).then(() => setSet(true)), []);
  return isSet || !isOwnPage(url);
}
