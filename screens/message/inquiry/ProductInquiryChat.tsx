import { BeforeSaleBusinessID } from '#/core/constants/settings';
import type { ScreenProps } from '#/core/navigation/routes';
import { ChatPage } from '#/screens/message/chat/ChatPage';
import { isMeantForViewer, readPairGroup } from '#/screens/message/chat/pairGroup';
import { useChat } from '#/screens/message/chat/useChat';
import { InquiryGoodsHeader } from './InquiryGoodsHeader';

type Props = ScreenProps<'ProductInquiryChat'>;

/** A buyer's questions about one goods item. */
export function ProductInquiryChat({ route }: Props) {
  // Keyed: a notification can switch an open screen to another inquiry, and no state may carry over.
  return <Inquiry key={route.params.groupId} route={route} />;
}

function Inquiry({ route: { params } }: Pick<Props, 'route'>) {
  const { groupId } = params;
  const chat = useChat({
    businessId: BeforeSaleBusinessID,
    groupId,
    isPreSale: true,
    closesWithBusiness: true,
    keepsInHistory: isMeantForViewer,
    loadGroup: (options) => readPairGroup(groupId, BeforeSaleBusinessID, options),
  });

  return (
    <ChatPage
      chat={chat}
      canChooseImage={false}
      endText="会话已关闭，如需帮助请"
      header={<InquiryGoodsHeader {...params} />}
    />
  );
}
