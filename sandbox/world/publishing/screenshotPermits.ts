import { AuthorizeStatus } from '#/core/api/goods/thirdScreenshot';
import { addressOf } from '#/sandbox/addresses';
import type { Ids } from '#/sandbox/world/ids';
import type { Inbox } from '#/sandbox/world/inbox';
import type { User } from '#/sandbox/world/users';

/** How the login to a game account ends, by the account's name. With any other name, it succeeds. */
export const GAME_LOGINS = { needsCode: 'yanzheng01', wrongPassword: 'mimacuowu01', silent: 'wuxiangying01' };

export const WRONG_PASSWORD = '游戏账号或密码错误';
const CODE_PURPOSE = 'game login';
/** The status while the service is still working on it. */
const WORKING = 1;

interface Answer {
  status: number;
  message?: string;
}

interface Permit {
  id: string;
  user: User;
  /** Missing if the seller logs in by scanning a code. */
  account?: string;
  /** The answers to the coming queries. The last one is repeated. */
  answers: Answer[];
  /** The id in the newest code to scan. */
  scanId?: string;
  /** An outside page checks the login, so the queries never report a result. */
  isOnPage?: boolean;
}

export const SCAN_HOST = 'wechat';
export const SCAN_PATH = '/game-login';

/** Sellers' permissions for the platform to log in to a game account and take pictures of it. */
export function createScreenshotPermits(ids: Ids, inbox: Inbox) {
  const permits = new Map<string, Permit>();

  function open(user: User, details: Partial<Permit>) {
    const permit = { id: ids.guid('screenshot permit'), user, answers: [{ status: WORKING }], ...details };
    permits.set(permit.id, permit);
    return permit;
  }

  const find = (user: User, id: string) => {
    const permit = permits.get(id);
    return permit?.user === user ? permit : undefined;
  };

  function showNewCode(permit: Permit) {
    permit.scanId = ids.hex('scan');
    const message = addressOf(SCAN_HOST, `${SCAN_PATH}?scan=${permit.scanId}`);
    permit.answers = [{ status: AuthorizeStatus.Preparing }, { status: AuthorizeStatus.CodeReady, message }];
  }

  const codeOf = ({ user }: Permit) => ({ to: user.phone, purpose: CODE_PURPOSE });

  /** The result of the service's own login. */
  function verdictOn({ account }: Permit): Answer {
    if (account === GAME_LOGINS.silent) return { status: WORKING };
    if (account === GAME_LOGINS.needsCode) return { status: AuthorizeStatus.CodeNeeded };
    return account === GAME_LOGINS.wrongPassword
      ? { status: AuthorizeStatus.Failed, message: WRONG_PASSWORD }
      : { status: AuthorizeStatus.Authorized };
  }

  const latestOf = (account: string) =>
    [...permits.values()].findLast((permit) => permit.isOnPage && permit.account === account);

  return {
    find,

    askForScan(user: User) {
      const permit = open(user, {});
      showNewCode(permit);
      return permit;
    },
    showNewCode,
    /** Finds the permit of a scanned code. Only the newest code is valid. */
    scanned: (scanId: string) => [...permits.values()].find((permit) => permit.scanId === scanId),
    /** The address in the newest code that waits to be scanned. */
    shownCode: () => [...permits.values()].findLast(({ scanId }) => scanId)?.answers.at(-1)?.message,
    decide(permit: Permit, answer: Answer) {
      permit.scanId = undefined;
      permit.answers = [answer];
    },

    logIn(user: User, account: string) {
      const permit = open(user, { account });
      permit.answers.push(verdictOn(permit));
      if (account === GAME_LOGINS.needsCode) inbox.send(codeOf(permit));
      return permit;
    },
    enterCode(permit: Permit, code: string) {
      const isRight = inbox.spend(codeOf(permit), code) === 'valid';
      const status = isRight ? AuthorizeStatus.Authorized : AuthorizeStatus.CodeNeeded;
      permit.answers = [{ status: WORKING }, { status }];
    },

    query: ({ answers }: Permit): Answer | undefined => (answers.length > 1 ? answers.shift() : answers[0]),

    logInOnPage: (user: User, account: string) => open(user, { account, isOnPage: true }),
    /** The outside party knows only the account, and texts the code to its holder. */
    sendCodeFor(account: string) {
      const permit = latestOf(account);
      if (permit) inbox.send(codeOf(permit));
    },
    takesCode(account: string, code: string) {
      const permit = latestOf(account);
      return permit !== undefined && inbox.spend(codeOf(permit), code) === 'valid';
    },

    /** Whether goods may be published with this permit. The result of a login on an outside page can arrive later. */
    covers(user: User, id: string | undefined) {
      const permit = find(user, id ?? '');
      return permit?.isOnPage || permit?.answers.at(-1)?.status === AuthorizeStatus.Authorized;
    },
  };
}
