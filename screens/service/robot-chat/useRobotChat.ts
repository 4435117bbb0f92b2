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
import { useOnFront } from '#/core/navigation/useOnFront';
import { useScreenFocused } from '#/core/navigation/useScreenFocused';
import { markOwner } from '#/core/session/owner';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { chatKeyOf, recallAgent } from '#/screens/service/client/agents';
import { carryOut } from '#/screens/service/client/carryOut';
import type { ChatItem } from '#/screens/service/client/items';
import { CONNECTION_FAILED, RobotChatHelper } from '#/screens/service/client/RobotChatHelper';
import { receive } from '#/screens/service/client/receive';
import { sendAfterwards } from '#/screens/service/client/sendAfterwards';
import {
  type ChatState,
  doubtingPlace,
  reloading,
  startingAnew,
  withoutLostPlace,
} from '#/screens/service/client/state';
import { useChatState } from './useChatState';
import { DIALOG_ENDED, useHumanAgent } from './useHumanAgent';

/** The hub says who serves as soon as it has been joined. */
const SETTLED_AFTER_MS = 500;
const RELOAD_DELAY_MS = 200;

const isOfferOrAnswer = (item: ChatItem) =>
  item.type === 'chooseTurnArtifical' || (!item.type && item.SenderType === ServiceSender.Agent);

type Say = (hub: RobotChatHelper, toRobot: boolean) => Promise<boolean>;

/**
 * The engine of the customer-service chat. What shows comes from the hub, also the user's own messages, by the rules
 * of `client/receive.ts`.
 */
export function useRobotChat({ key, params }: ScreenProps<'RobotChat'>['route']) {
  const goodsNum = params?.goodsNum ?? '';
  const client = useRef<RobotChatHelper>(undefined);
  /** Ends when the newest client has been connected, or has failed to be. */
  const opening = useRef<Promise<void>>(undefined);
  const [status, setStatus] = useState<LoadStatus>('loading');
  const store = useChatState();
  const settling = useTimeout();
  const reloadDelay = useTimeout();
  const isInFront = useScreenFocused();
  const isMounted = useIsMounted();
  const [isOwnerHere] = useState(() => markOwner());

  /** The client, once it has been connected or has failed to be. A line that was lost for good is renewed first. */
  const reach = useStableCallback(async () => {
    restart();
    await opening.current;
    return client.current;
  });
  const agent = useHumanAgent(goodsNum, store, reach);

  const settle = useStableCallback(() => {
    store.change(withoutLostPlace);
    setStatus('ready');
    const { isWithAgent, isEnded } = store.current();
    if (!isWithAgent && !isEnded) agent.chooseProblemType();
  });

  /** The person who served may have been lost with the line, but an offer that nobody has answered still stands. */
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
    settling.start(settleAgain, SETTLED_AFTER_MS);
  });

  const enter = useStableCallback(
    async (hub: RobotChatHelper, { CustomerId, serviceType }: ServiceSession) => {
      void hub.sendMarkMessageReadMessage(CustomerId ?? '', '');
      settling.start(settle, SETTLED_AFTER_MS);
      const before = store.current().agent;
      const remembered = await recallAgent(chatKeyOf(goodsNum));
      // The hub may have named somebody else meanwhile.
      if (hub !== client.current || store.current().agent !== before) return;
      const isWithAgent = remembered !== undefined && serviceType === ServiceType.Agent;
      store.change((state) => ({ ...state, agent: remembered ?? before, isWithAgent }));
    },
  );

  const startSession = useStableCallback((prepare: (state: ChatState) => ChatState) => {
    client.current?.stop();
    settling.cancel();
    reloadDelay.cancel();
    store.change((state) => doubtingPlace(prepare(state)));
    setStatus('loading');

    const hub = new RobotChatHelper();
    client.current = hub;
    hub.goodsNum = goodsNum;
    hub.navigation = key;
    hub.message = (payload) => {
      const { state, effects } = receive(store.current(), payload);
      store.change(() => state);
      carryOut(effects, hub, { ...store, ...agent });
    };
    // Nothing more is heard of the queue, and no press could lift it from the chat.
    hub.closeChat = () => store.change((state) => ({ ...state, queueNumber: 0 }));
    hub.connectRestart = loadLatest;
    hub.onreconnecting = () => store.change(doubtingPlace);
    hub.onreconnected = () => reloadDelay.start(loadLatest, RELOAD_DELAY_MS);
    opening.current = hub
      .start((session) => enter(hub, session))
      .then(() => {
        if (hub !== client.current || !hub.isDown) return;
        store.change(withoutLostPlace);
        setStatus('failed');
      });
  });

  // A covered chat would take the line from the one in front.
  const restartIf = useStableCallback((isLost: boolean | undefined) => {
    if (isMounted() && isInFront && isLost && !store.current().isEnded) startSession(reloading);
  });
  const restart = useStableCallback(() => restartIf(client.current?.isDown));
  useOnFront(restart);

  useEffect(() => {
    startSession(reloading);
    return () => {
      client.current?.stop();
      client.current = undefined;
      if (goodsNum) appEvents.emit(ClearChatList, { goodsNum: '' });
      ToastUtil.hideLoading();
    };
  }, [goodsNum, startSession]);

  /** Tells whether a message went out, and the user if it did not. */
  const deliver = useStableCallback(async (say: Say) => {
    await client.current?.untilBack();
    // Meanwhile another client may have taken over the line.
    await opening.current;
    const hub = client.current;
    // Nothing is said in the name of whoever finds the phone logged out.
    if (!isOwnerHere()) return false;
    const sayIt = (line: RobotChatHelper) => say(line, !store.current().isWithAgent);
    const isSent = await (hub ? hub.hearOf(sayIt(hub)) : sendAfterwards(goodsNum, sayIt));
    if (isSent || !isOwnerHere()) return isSent;
    if (!isMounted()) ToastUtil.showText('已离开会话，消息未发送');
    else ToastUtil.showText(store.current().isEnded ? DIALOG_ENDED : CONNECTION_FAILED);
    // A line that refuses the user is of no more use than one that is down. One that is lost still tries to come back.
    restartIf(hub?.getConnectState() !== 'Reconnecting');
    return false;
  });

  /**
   * As `deliver`, after an upload. That has shown that the network is there, so a line that is waiting to come back by
   * itself is renewed at once.
   */
  const deliverUpload = useStableCallback(async (say: Say) => {
    await opening.current;
    restartIf(client.current?.isDown || client.current?.getConnectState() === 'Reconnecting');
    return deliver(say);
  });

  return {
    ...store,
    ...agent,
    status,
    reach,
    /** What may go unheard. */
    tell: (say: (hub: RobotChatHelper) => unknown) => void (client.current && say(client.current)),
    deliver,
    deliverUpload,
    retry: restart,
    startNewSession: () => startSession(startingAnew),
  };
}

export type RobotChatEngine = ReturnType<typeof useRobotChat>;
