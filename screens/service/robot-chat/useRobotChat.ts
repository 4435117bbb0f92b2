import { useEffect, useRef, useState } from 'react';
import { ServiceSender, ServiceType } from '#/core/api/consult/serviceChat';
import type { ServiceSession } from '#/core/api/consult/userMessage';
import { ClearChatList } from '#/core/constants/events';
import { appEvents } from '#/core/events/appEvents';
import { useIsMounted } from '#/core/hooks/useIsMounted';
import type { LoadStatus } from '#/core/hooks/useLoad';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { useTimeout } from '#/core/hooks/useTimeout';
import type { ScreenProps } from '#/core/navigation/routes';
import { useAutoRetry } from '#/core/navigation/useAutoRetry';
import { useOnFront } from '#/core/navigation/useOnFront';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { appState } from '#/core/platform/appState';
import type { CallOptions } from '#/core/request/FetchManager';
import { markUser } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { chatKeyOf, recallAgent } from '#/screens/service/client/agents';
import { carryOut } from '#/screens/service/client/carryOut';
import type { ChatItem } from '#/screens/service/client/items';
import {
  CONNECTION_FAILED,
  type RobotChatHelper,
  type Say,
  serviceClients,
} from '#/screens/service/client/RobotChatHelper';
import { receive } from '#/screens/service/client/receive';
import { reloading, startingAnew, withoutLostPlace, withPlaceInDoubt } from '#/screens/service/client/state';
import { useChatState } from './useChatState';
import { DIALOG_ENDED, useHumanAgent } from './useHumanAgent';

/** The wait after joining. By then the hub has reported who answers. */
const SETTLED_AFTER_MS = 500;
const RELOAD_DELAY_MS = 200;

const isOfferOrAnswer = (item: ChatItem) =>
  item.type === 'chooseTurnArtifical' || (!item.type && item.SenderType === ServiceSender.Agent);

/**
 * Runs the customer-service chat. All its messages come from the hub, even the user's own. `client/receive.ts` decides
 * what each one changes. If the user leaves, messages that are still being sent are delivered all the same.
 */
export function useRobotChat({ key, params }: ScreenProps<'RobotChat'>['route']) {
  const goodsNum = params?.goodsNum ?? '';
  /** Kept after the user has left, to deliver messages that are still being sent. */
  const client = useRef<RobotChatHelper>(undefined);
  const [status, setStatus] = useState<LoadStatus>('loading');
  const [isRefused, setRefused] = useState(false);
  const store = useChatState();
  const settling = useTimeout();
  const reloadDelay = useTimeout();
  const isMounted = useIsMounted();
  const isInFront = useScreenFocused();
  /** The read mark of the newest message. */
  const readMark = useRef<[serialNumber: string, agentId: string]>(undefined);

  /** Nothing counts as read while the screen is covered or the app is in the background. */
  const sendReadMark = useStableCallback(() => {
    if (readMark.current && isInFront && appState.current() === 'active')
      void client.current?.sendMarkMessageReadMessage(...readMark.current);
  });
  useOnFront(sendReadMark);

  const markRead = useStableCallback((...mark: [serialNumber: string, agentId: string]) => {
    readMark.current = mark;
    sendReadMark();
  });

  /** Replaces a connection that was lost for good. Resolves once the client has connected, or has failed to. */
  const bringBack = useStableCallback(async (options?: CallOptions) => client.current?.bringBack(options));
  useAutoRetry(() => client.current?.isDown === true, bringBack, status !== 'ready' && !isRefused);

  /** Returns the client once it has connected, or has failed to; `undefined` if the user has left. */
  const reach = useStableCallback(async () => {
    await bringBack();
    return isMounted() ? client.current : undefined;
  });
  const agent = useHumanAgent(goodsNum, store, reach);

  const settle = useStableCallback(() => {
    store.change(withoutLostPlace);
    setStatus('ready');
    const { isWithAgent, isEnded } = store.current();
    if (!isWithAgent && !isEnded) agent.chooseProblemType();
  });

  /** After a reconnect, offers the problem types again if the agent is gone, unless an offer is still unanswered. */
  const settleAgain = useStableCallback(() => {
    store.change(withoutLostPlace);
    setStatus('ready');
    const { items, queueNumber } = store.current();
    const isOffered = items.findLast(isOfferOrAnswer)?.type !== undefined;
    if (!isOffered && queueNumber === 0) settle();
  });

  const loadLatest = useStableCallback(() => {
    store.change(reloading);
    void client.current?.getMoreHistoryMessages();
    // The last read mark may have been lost with the connection.
    sendReadMark();
    settling.start(settleAgain, SETTLED_AFTER_MS);
  });

  const enter = useStableCallback(async (session: ServiceSession | undefined) => {
    if (!session) {
      store.change(withoutLostPlace);
      setRefused(client.current?.isRefused === true);
      return setStatus('failed');
    }
    markRead(session.CustomerId ?? '', '');
    // Drop the problem types that are still loading. `settle` loads them again for this session if no agent answers.
    agent.cancelProblemTypes();
    settling.start(settle, SETTLED_AFTER_MS);
    const before = store.current().agent;
    const remembered = await recallAgent(chatKeyOf(goodsNum));
    // The hub may have named somebody else meanwhile.
    if (store.current().agent !== before) return;
    const isWithAgent = remembered !== undefined && session.serviceType === ServiceType.Agent;
    store.change((state) => ({ ...state, agent: remembered ?? before, isWithAgent }));
  });

  const open = useStableCallback(() => {
    const hub = serviceClients.take(goodsNum);
    client.current = hub;
    hub.navigation = key;
    hub.isWithAgent = () => store.current().isWithAgent;
    hub.starting = () => {
      settling.cancel();
      reloadDelay.cancel();
      store.change((state) => withPlaceInDoubt(reloading(state)));
    };
    hub.message = (payload) => {
      const { state, effects } = receive(store.current(), payload);
      store.change(() => state);
      carryOut(effects, hub, { ...store, ...agent, markRead });
    };
    // The hub no longer reports the queue, and the user can't close its view, which covers the chat.
    hub.closeChat = () => store.change((state) => ({ ...state, queueNumber: 0 }));
    hub.connectRestart = loadLatest;
    hub.onreconnecting = () => store.change(withPlaceInDoubt);
    hub.onreconnected = () => reloadDelay.start(loadLatest, RELOAD_DELAY_MS);
    void hub.start(enter);
    return hub;
  });

  useEffect(() => {
    const hub = open();
    return () => {
      serviceClients.leave(goodsNum, hub);
      if (goodsNum) appEvents.emit(ClearChatList, { goodsNum: '' });
      ToastUtil.hideLoading();
    };
  }, [goodsNum, open]);

  /** Resolves to true if the message was sent, and tells the user if not. */
  const deliver = useStableCallback(async (words: Say | Promise<Say | undefined>) => {
    const isSpeakerHere = markUser();
    const isSent = (await client.current?.deliver(words)) ?? false;
    if (isSent || !isSpeakerHere()) return isSent;
    if (!isMounted()) ToastUtil.showText('已离开会话，消息未发送');
    else ToastUtil.showText(store.current().isEnded ? DIALOG_ENDED : CONNECTION_FAILED);
    return false;
  });

  return {
    ...store,
    ...agent,
    status,
    reach,
    /** For messages that may get lost: nobody is told. */
    tell: (say: (hub: RobotChatHelper) => unknown) => void (client.current && say(client.current)),
    deliver,
    retry() {
      setStatus('loading');
      void bringBack();
    },
    startNewSession() {
      store.change(startingAnew);
      void client.current?.start(enter);
    },
  };
}

export type RobotChatEngine = ReturnType<typeof useRobotChat>;
