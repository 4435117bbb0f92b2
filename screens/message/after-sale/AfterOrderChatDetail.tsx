import { Button } from '#/components/controls/Button';
import { smallRendition } from '#/components/picture/address';
import { chatConfigApi } from '#/core/api/consult/chatConfig';
import { useLoad } from '#/core/hooks/useLoad';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { ChatGoodsStrip } from '#/screens/message/chat/ChatGoodsStrip';
import { ChatPage } from '#/screens/message/chat/ChatPage';
import { MarqueeBar } from '#/screens/message/chat/MarqueeBar';
import { openGroupOf } from './closing';
import { useCaseChat } from './useCaseChat';

type Props = ScreenProps<'AfterOrderChatDetail'>;

export function AfterOrderChatDetail({ route }: Props) {
  // Keyed: a notification can switch an open screen to another case, and no state may carry over.
  return <CaseChat key={`${route.params.afterID} ${openGroupOf(route.params)}`} route={route} />;
}

function CaseChat({ route: { params } }: Pick<Props, 'route'>) {
  const { orderId, afterID, gameIcon, dealType, goodTitle, goodPrice } = params;
  const { chat, endText } = useCaseChat(params);
  const hint = useLoad((options) => call(chatConfigApi.byName, { configName: 'chatTopHint' }, options));
  const openDetail = () =>
    NavigationHelper.pushNextComponent('AfterOrderDetail', '', { orderID: orderId, afterID });

  return (
    <ChatPage
      chat={chat}
      endText={endText}
      header={
        <>
          <MarqueeBar html={hint.data?.Value} />
          <ChatGoodsStrip
            picture={smallRendition(gameIcon)}
            dealType={dealType}
            title={goodTitle}
            price={goodPrice}
          >
            <Button label="售后详情" variant="outline" size="small" onPress={openDetail} />
          </ChatGoodsStrip>
        </>
      }
    />
  );
}
