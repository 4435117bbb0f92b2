import { useEffect, useState } from 'react';
import { mobileSiteUrl } from '#/core/constants/settings';
import { cookies } from '#/core/platform/cookies';
import { LoginTool } from '#/core/session/LoginTool';

async function handOverSession() {
  const refreshToken = await LoginTool.getRefreshToken();
  if (refreshToken) await cookies.set(mobileSiteUrl, 'refreshToken', refreshToken);
}

/**
 * The mobile site knows its user by a cookie. Whoever opens one of its pages, it must be there before the page loads, or a
 * logged-in user is greeted as a guest. Tells whether that is done.
 */
export function useSessionCookie() {
  const [isSet, setSet] = useState(false);
  useEffect(() => void handOverSession().then(() => setSet(true)), []);
  return isSet;
}
