/**
 * The checks that stand before a screen. Each sends the user where they can pass it, and never rejects. It stays shut, and
 * opens nothing, for a user who has gone on meanwhile.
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
  /** The caller's, where the press has waited before it came to the gate. */
  isStillThere?: IsStillThere;
}

/**
 * Asks the login service. When it cannot be reached the gate stays shut, but no login opens. `onVisitor` hears that one
 * has.
 */
export async function passLoginGate(isStillThere = markFront(), onVisitor?: () => void) {
  const isLoggedIn = await LoginTool.checkLogin();
  if (!isStillThere()) return false;
  if (isLoggedIn === false) {
    goToLogin();
    onVisitor?.();
  }
  return isLoggedIn === true;
}

/** Takes a stored session on trust. */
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

/** For requests that a user without a real name was refused. None of them disturbs whoever is already giving it. */
export function ensureRealNameEntry() {
  if (detours.areAllowed() && !REAL_NAME_ROUTES.includes(currentRouteName())) navigateTo('RealNameChooseWay');
}

/** Sends a user without a verified name to where they can give one, or read that theirs is being reviewed. */
export const goToRealName = (state: RealNameState) =>
  navigateTo(state === RealNameState.Waiting ? 'RealNameCompleted' : 'RealNameChooseWay');

interface RealNameGateOptions extends GateOptions {
  /** Reads the state by a rule of the caller's. One that it cannot tell only shuts the gate. */
  read?: RealNameReader;
}

export async function passRealNameGate({ isStillThere = markFront(), read }: RealNameGateOptions = {}) {
  const state = await checkRealNameState(read);
  if (!state.ok || !isStillThere()) return false;
  if (state.data === RealNameState.Verified) return true;
  goToRealName(state.data);
  return false;
}

/** What stands before a chat about goods. */
export async function passConsultationGates(isStillThere: IsStillThere) {
  if (
    !(await passLoginGate(isStillThere)) ||
    !(await LoginTool.asyncGetChildToken('consult', undefined, { isSilent: false }))
  )
    return false;
  return isStillThere() && passRealNameGate({ isStillThere });
}

export const BUY_FROZEN_TITLE = '您的账户购买商品功能已被冻结！';
/** Where the service's own reason is not shown. */
export const BUY_FROZEN_REASON = '账户异常，暂不支持购买';
export const PUBLISH_FROZEN_TITLE = '您的账户发布商品功能已被冻结！';

type OnFrozen = (freeze: TradeFreezeInfo | null) => void;

/** Hands the freeze of a user who may not publish to `onFrozen`, or null when the service has said nothing. */
export async function passPublishGate(onFrozen: OnFrozen, { isStillThere = markFront() }: GateOptions = {}) {
  const permission = await checkCanPublish();
  if (!permission.ok || !isStillThere()) return false;
  const mayPublish = Boolean(permission.data?.CanPublishShop);
  if (!mayPublish) onFrozen(permission.data);
  return mayPublish;
}

interface SellGateOptions extends GateOptions {
  /** The first of the checks. */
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
