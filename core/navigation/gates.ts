/**
 * The checks before a screen opens. Each returns whether the user may go on. If not, it opens the screen where the user
 * can change that, or calls `onFrozen`. If the user has left the screen meanwhile, it returns false and opens nothing.
 * None of the checks rejects.
 */
import { RealNameState } from '#/core/api/newuser/codes';
import type { TradeFreezeInfo } from '#/core/api/tradeFreeze';
import type { IsStillThere } from '#/core/hooks/useSubmitLock';
import { detours } from '#/core/navigation/detours';
import { goToLogin } from '#/core/navigation/loginEntry';
import { currentRouteName, markFront, navigateTo } from '#/core/navigation/navigate';
import type { ScreenName } from '#/core/navigation/routes';
import { checkCanPublish, checkRealNameState, type RealNameReader } from '#/core/queries/gates';
import { LoginTool } from '#/core/session/LoginTool';

interface GateOptions {
  /** The caller's own `isStillThere`, if the caller has awaited something before the check. */
  isStillThere?: IsStillThere;
}

/**
 * Asks the login service whether the user is logged in. Sends a visitor to log in, and then calls `onVisitor`. If the
 * service does not answer, returns false and opens no login.
 */
export async function passLoginGate(isStillThere = markFront(), onVisitor?: () => void) {
  const login = await LoginTool.checkLogin();
  if (!login.ok || !isStillThere()) return false;
  if (!login.data) {
    goToLogin();
    onVisitor?.();
  }
  return login.data;
}

/** Accepts a stored session without asking the service. */
export async function passStoredSessionGate(isStillThere = markFront()) {
  const hasSession = Boolean(await LoginTool.getRefreshToken());
  if (!isStillThere()) return false;
  if (!hasSession) goToLogin();
  return hasSession;
}

const REAL_NAME_ROUTES: (string | undefined)[] = [
  'RealNameChooseWay',
  'RealNameFirstPage',
  'RealNameCompleted',
] satisfies ScreenName[];

/** Call when a request was refused for lack of a verified name. Does nothing while the user is verifying it. */
export function ensureRealNameEntry() {
  if (detours.areAllowed() && !REAL_NAME_ROUTES.includes(currentRouteName())) navigateTo('RealNameChooseWay');
}

/** Opens the screen where users verify their name or, if it is being reviewed, the screen that says so. */
export const goToRealName = (state: RealNameState) =>
  navigateTo(state === RealNameState.Waiting ? 'RealNameCompleted' : 'RealNameChooseWay');

interface RealNameGateOptions extends GateOptions {
  /** The caller's own way to read the state. If it can't tell, the check fails and opens nothing. */
  read?: RealNameReader;
}

export async function passRealNameGate({ isStillThere = markFront(), read }: RealNameGateOptions = {}) {
  const state = await checkRealNameState(read);
  if (!state.ok || !isStillThere()) return false;
  if (state.data === RealNameState.Verified) return true;
  goToRealName(state.data);
  return false;
}

/** The checks before a chat about goods. */
export async function passConsultationGates(isStillThere: IsStillThere) {
  if (!(await passLoginGate(isStillThere))) return false;
  const token = await LoginTool.asyncGetChildToken('consult', undefined, { isSilent: false });
  return token.ok && isStillThere() && passRealNameGate({ isStillThere });
}

export const BUY_FROZEN_TITLE = '您的账户购买商品功能已被冻结！';
/** For places that do not show the service's own reason. */
export const BUY_FROZEN_REASON = '账户异常，暂不支持购买';
export const PUBLISH_FROZEN_TITLE = '您的账户发布商品功能已被冻结！';

type OnFrozen = (freeze: TradeFreezeInfo | null) => void;

/** Returns whether the user may publish. If not, calls `onFrozen` with the freeze, or null if none was sent. */
export async function passPublishGate(onFrozen: OnFrozen, { isStillThere = markFront() }: GateOptions = {}) {
  const permission = await checkCanPublish();
  if (!permission.ok || !isStillThere()) return false;
  const mayPublish = Boolean(permission.data?.CanPublishShop);
  if (!mayPublish) onFrozen(permission.data);
  return mayPublish;
}

interface SellGateOptions extends GateOptions {
  /** The login check, which comes first. */
  passLogin?: typeof passLoginGate;
}

/** Opens "Sell" for a verified user who may publish. */
export async function runSellGate(
  onFrozen: OnFrozen,
  { isStillThere = markFront(), passLogin = passStoredSessionGate }: SellGateOptions = {},
) {
  const options = { isStillThere };
  if (!(await passLogin(isStillThere)) || !(await passRealNameGate(options))) return;
  if (await passPublishGate(onFrozen, options)) navigateTo('Sell');
}
