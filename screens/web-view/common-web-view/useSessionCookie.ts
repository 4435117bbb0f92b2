import { useEffect, useState } from 'react';
import { mobileSiteUrl } from '#/core/constants/settings';
import { withTimeLimit } from '#/core/dates/spans';
import { cookies } from '#/core/platform/cookies';
import { LoginTool } from '#/core/session/LoginTool';
import { isOwnPage } from './pageAddress';

/** A phone's cookie store may not answer before its first web view. The page loads without the cookie then. */
const LIMIT_MS = 2000;

async function handOverSession() {
  const refreshToken = await LoginTool.getRefreshToken();
  if (refreshToken) await cookies.set(mobileSiteUrl, 'refreshToken', refreshToken);
}

/**
 * Sets the cookie by which the mobile site knows its user, and returns whether the page may load. The site's own pages
 * wait for the cookie. Otherwise they would treat a logged-in user as a guest. Other pages don't wait.
 */
export function useSessionCookie(url: string) {
  const [isSet, setSet] = useState(false);
  useEffect(() => void withTimeLimit(handOverSession(), LIMIT_MS, undefined).then(() => setSet(true)), []);
  return isSet || !isOwnPage(url);
}
