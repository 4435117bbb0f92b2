import { faceCheckApi } from '#/core/api/newuser/faceCheck';
import { AppScheme } from '#/core/constants/build';
import { UserInfoChanged } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { type Poll, startPoll } from '#/core/hooks/startPoll';
import { readAppLink } from '#/core/links/query';
import { currentComponentData } from '#/core/navigation/currentComponentData';
import { closeScreens, markFront, pushScreen, replaceScreen } from '#/core/navigation/navigate';
import type { VerifyStepParams } from '#/core/navigation/params/security';
import { links } from '#/core/platform/links';
import { call } from '#/core/request/call';
import type { Outcome } from '#/core/request/outcome';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { isFilled } from '#/core/validation/emptiness';

const INTERVAL_MS = 2000;
const MOST_EMPTY_ANSWERS = 4;
/** Failures are not counted, so the count alone would let a poll run for ever. */
const LIMIT_MS = 60_000;

export interface FaceCheckStart {
  /** The text that the check was started with. */
  from?: string;
  /** The key of the screen that started the check. */
  screen?: string;
}

interface Arrival extends FaceCheckStart {
  url: string;
  /** False if the user has gone to another screen since they came back: then nothing may open over it. */
  isStillThere: () => boolean;
}

interface FaceCheck {
  /** What the check's return link contains. */
  target: string;
  /** Requests the result, which is empty until the check has been passed. */
  ask(arrival: Arrival): Promise<Outcome<string | null | undefined>>;
  goOn(result: string, arrival: Arrival): unknown;
  /** Shown when a refusal ends the poll. Without it, the service's own message shows and the poll goes on. */
  refusalText?: string;
}

const tokenOf = (answer: Outcome<{ Token?: string | null } | null>) =>
  answer.ok ? { ...answer, data: answer.data?.Token } : answer;

const askForStep = async ({ from }: Arrival) =>
  tokenOf(await call(faceCheckApi.stepResult, { from: from || AppScheme }));

const stepParams = (token: string, { from }: Arrival): VerifyStepParams => ({
  operateType: 'Change',
  verifyWay: 'ZhiMa',
  token,
  securityToken: from,
  faceCertToken: token,
});

const REAL_NAME = 'realNameAuth';

const FACE_CHECKS: FaceCheck[] = [
  {
    target: REAL_NAME,
    async ask() {
      const answer = await call(faceCheckApi.realNameResult, { from: AppScheme });
      return answer.ok ? { ...answer, data: answer.data ? 'passed' : '' } : answer;
    },
    goOn(_, { isStillThere }) {
      const leadsOn = isStillThere();
      // Close these screens. A user who goes back must not find the form for their name, or a page that says
      // "unverified" or "refused".
      closeScreens('RealNameChooseWay', 'RealNameFirstPage', 'RealNameCompleted');
      if (leadsOn) pushScreen('RealNameCompleted', { title: '实名认证', isFromAuth: true });
      appEvents.emit(UserInfoChanged);
    },
  },
  {
    target: 'alipayAuthThirdBind',
    ask: askForStep,
    goOn: (token, arrival) =>
      arrival.isStillThere() &&
      pushScreen('InputNewPhoneAndVerify', { title: '手机换绑', ...stepParams(token, arrival) }),
  },
  {
    target: 'alipayAuthChangePayPwd',
    ask: askForStep,
    goOn: (token, arrival) =>
      arrival.isStillThere() &&
      pushScreen('InputPwdAndVerify', {
        title: '修改支付密码',
        businessType: 'PayPwd',
        remark: '',
        ...stepParams(token, arrival),
      }),
  },
  {
    target: 'alipayAuthModifyMobile',
    async ask({ url }) {
      const [applyId = ''] = Object.values(readAppLink(url).params);
      return tokenOf(await call(faceCheckApi.appealResult, { applyId }, { quiet: true }));
    },
    goOn: (token, { screen = '' }) =>
      replaceScreen(screen, 'ModifyBindMobileIputNum', { title: '手机换绑', token }),
    refusalText: '人脸验证未通过',
  },
];

let cancelRunningPoll = () => {};

/** Call when another check begins: stops asking for the result of the earlier one. */
export const stopPollingFaceCheck = () => cancelRunningPoll();

/** Waits for the result of the face check that a link returns from, and opens the next step once. */
export function pollFaceCheck(url: string, start: FaceCheckStart = {}, onPassed = () => {}) {
  const check = FACE_CHECKS.find(({ target }) => url.includes(target));
  if (!check) return;
  const arrival = { screen: currentComponentData().key, ...start, url, isStillThere: markFront() };
  let emptyAnswers = 0;

  const end = (text?: string) => {
    poll.stop();
    ToastUtil.hideAllTips();
    ToastUtil.showText(text);
  };
  const giveUp = () => end('实名认证失败');

  const onTick = async ({ isActive }: Poll) => {
    if (emptyAnswers >= MOST_EMPTY_ANSWERS) return giveUp();
    const answer = await check.ask(arrival);
    if (!isActive()) return;
    if (!answer.ok) {
      if (answer.kind === 'refusal' && check.refusalText) end(check.refusalText);
    } else if (isFilled(answer.data)) {
      end();
      onPassed();
      check.goOn(answer.data, arrival);
    } else {
      emptyAnswers++;
    }
  };

  cancelRunningPoll();
  const hideNotice = ToastUtil.showLoadingWithText('正在查询结果...');
  const poll = startPoll({ intervalMs: INTERVAL_MS, limitMs: LIMIT_MS, onTick, onLimit: giveUp });
  cancelRunningPoll = () => {
    poll.stop();
    hideNotice();
  };
}

/**
 * Call at start. Silently fetches the result of a real-name check during which the system has closed the app. Such a
 * check counts only once its result has been fetched. The other checks belong to a screen that is gone.
 */
export async function fetchMissedFaceCheck() {
  const url = await links.startedBy();
  if (!url?.includes(REAL_NAME)) return;

  const onTick = async ({ isActive, stop }: Poll) => {
    const answer = await call(faceCheckApi.realNameResult, { from: AppScheme }, { isSilent: true });
    if (!isActive() || !answer.ok || !answer.data) return;
    stop();
    appEvents.emit(UserInfoChanged);
  };
  const limitMs = MOST_EMPTY_ANSWERS * INTERVAL_MS;
  cancelRunningPoll = startPoll({ intervalMs: INTERVAL_MS, limitMs, immediate: true, onTick }).stop;
}
