/** The checks that stand before a screen. Each sends the user where they can pass it, and never rejects. */
import { RealNameState } from '#/core/api/newuser/codes';
import type { TradeFreezeInfo } from '#/core/api/tradeFreeze';
import { goToLogin } from '#/core/navigation/loginEntry';
import { currentRouteName, markFront, navigateTo } from '#/core/navigation/navigate';
import type { ScreenName } from '#/core/navigation/routes';
import { checkCanPublish, checkRealNameState, type RealNameReader } from '#/core/queries/gates';
import { toastFailure } from '#/core/request/failures';
import { LoginTool } from '#/core/session/LoginTool';

/** Asks the login service. When it cannot be reached the gate stays shut, but no login opens. */
export async function passLoginGate() {
  const isLoggedIn = await LoginTool.checkLogin();
  if (isLoggedIn === false) goToLogin();
  return isLoggedIn === true;
}

/** Takes a stored session on trust. */
export async function passStoredSessionGate() {
  if (await LoginTool.getRefreshToken()) return true;
  goToLogin();
  return false;
}

const REAL_NAME_ROUTES: (string | undefined)[] = [
  'RealNameChooseWay',
  'RealNameFirstPage',
  'RealNameCompleted',
] satisfies ScreenName[];

/** For requests that a user without a real name was refused. None of them disturbs whoever is already giving it. */
export function ensureRealNameEntry() {
  if (!REAL_NAME_ROUTES.includes(currentRouteName())) navigateTo('RealNameChooseWay');
}

interface GateOptions {
  /** A refused query shuts the gate without its message. */
  quiet?: boolean;
  /** Whether the user still waits for the gate: they do until they leave the screen, unless the caller knows better. */
  isStillThere?: () => boolean;
}

interface RealNameGateOptions extends GateOptions {
  /** Reads the state by a rule of the caller's. One that it cannot tell only shuts the gate. */
  read?: RealNameReader;
}

/** Stays shut, and opens nothing, for a user who has gone meanwhile. */
export async function passRealNameGate({
  quiet,
  isStillThere = markFront(),
  read,
}: RealNameGateOptions = {}) {
  const state = await checkRealNameState(read);
  if (!isStillThere()) return false;
  if (!state.ok) {
    if (!quiet) toastFailure(state);
    return false;
  }
  if (state.data === RealNameState.Verified) return true;
  navigateTo(state.data === RealNameState.Waiting ? 'RealNameCompleted' : 'RealNameChooseWay');
  return false;
}

/** What stands before a chat about goods. */
export async function passConsultationGates() {
  const isStillThere = markFront();
  if (!(await passLoginGate()) || !(await LoginTool.asyncGetChildToken('consult'))) return false;
  return isStillThere() && passRealNameGate({ quiet: true });
}

export const BUY_FROZEN_TITLE = '您的账户购买商品功能已被冻结！';
/** Where the service's own reason is not shown. */
export const BUY_FROZEN_REASON = '账户异常，暂不支持购买';
export const PUBLISH_FROZEN_TITLE = '您的账户发布商品功能已被冻结！';

type OnFrozen = (freeze: TradeFreezeInfo) => void;

/** Hands the freeze of a user who may not publish to `onFrozen`. */
export async function passPublishGate(
  onFrozen: OnFrozen,
  { quiet, isStillThere = markFront() }: GateOptions = {},
) {
  const permission = await checkCanPublish();
  if (!isStillThere()) return false;
  if (!permission.ok) {
    if (!quiet) toastFailure(permission);
    return false;
  }
  if (!permission.data.CanPublishShop) onFrozen(permission.data);
  return permission.data.CanPublishShop;
}

interface SellGateOptions extends Pick<GateOptions, 'quiet'> {
  /** The first of the checks. */
  passLogin?: () => Promise<boolean>;
}

/** Opens "Sell" for a verified user who may publish. */
export async function runSellGate(
  onFrozen: OnFrozen,
  { passLogin = passStoredSessionGate, ...options }: SellGateOptions = {},
) {
  const isStillThere = markFront();
  if (!(await passLogin()) || !isStillThere() || !(await passRealNameGate(options))) return;
  if (await passPublishGate(onFrozen, options)) navigateTo('Sell');
}
