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
import { useNextChance } from '#/core/navigation/useNextChance';
import type { CallOptions } from '#/core/request/FetchManager';
import { markOwner } from '#/core/session/owner';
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
import { doubtingPlace, reloading, startingAnew, withoutLostPlace } from '#/screens/service/client/state';
import { useChatState } from './useChatState';
import { DIALOG_ENDED, useHumanAgent } from './useHumanAgent';

/** The hub says who serves as soon as it has been joined. */
const SETTLED_AFTER_MS = 500;
const RELOAD_DELAY_MS = 200;

const isOfferOrAnswer = (item: ChatItem) =>
  item.type === 'chooseTurnArtifical' || (!item.type && item.SenderType === ServiceSender.Agent);

/**
 * The engine of the customer-service chat. What shows comes from the hub, also the user's own messages, by the rules
 * of `client/receive.ts`. What the user has said still goes out once they have left.
 */
export function useRobotChat({ key, params }: ScreenProps<'RobotChat'>['route']) {
  const goodsNum = params?.goodsNum ?? '';
  /** Also once the user has left. */
  const client = useRef<RobotChatHelper>(undefined);
  const [status, setStatus] = useState<LoadStatus>('loading');
  const store = useChatState();
  const settling = useTimeout();
  const reloadDelay = useTimeout();
  const isMounted = useIsMounted();

  /** A line that was lost for good is renewed. Ends once the client has been connected, or has failed to be. */
  const bringBack = useStableCallback(async (options?: CallOptions) => client.current?.bringBack(options));
  useNextChance(() => client.current?.isDown === true, bringBack, status !== 'ready');

  /** The client, once it has been connected or has failed to be; nothing when the user has left. */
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

  const enter = useStableCallback(async (session: ServiceSession | undefined) => {
    if (!session) {
      store.change(withoutLostPlace);
      return setStatus('failed');
    }
    void client.current?.sendMarkMessageReadMessage(session.CustomerId ?? '', '');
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
      store.change((state) => doubtingPlace(reloading(state)));
    };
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

  /** Tells whether it went out, and the user if it did not. */
  const deliver = useStableCallback(async (words: Say | Promise<Say | undefined>) => {
    const isSpeakerHere = markOwner();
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
    /** What may go unheard. */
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
