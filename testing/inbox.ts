import { GAMES } from '#/sandbox/world/catalogue/games';
import { ChatBusiness } from '#/sandbox/world/chats/record';
import { ServiceApp } from '#/sandbox/world/helpdesk/record';
import { createWorld, type World } from '#/sandbox/world/world';

/** The parameters of seeded chats, as their buyer opens them. Every new world has the same ids. */
export function seededChats({ chats, users, goods, afterSales, helpdesk }: World = createWorld()) {
  const groupsOf = (business: (typeof ChatBusiness)[keyof typeof ChatBusiness], account = 'buyer') =>
    chats.of(users.named(account).id, business);

  return {
    /** The dialog of the buyer's consultation about these goods. */
    consultation(goodsNum: string) {
      const customer = helpdesk.customers.ofUser(users.named('buyer'));
      return helpdesk.dialogs.open(customer, ServiceApp.Goods, goodsNum).id;
    },

    direct: { title: '与商家聊天中', groupId: groupsOf(ChatBusiness.Direct)[0]?.id ?? '' },

    inquiry: (shopNo: string, account?: string) => ({
      title: '与卖家聊天中',
      shopNo,
      groupId: groupsOf(ChatBusiness.PreSale, account).find(({ code }) => code === shopNo)?.id ?? '',
      shopPicture: goods.get(shopNo)?.sellerPictures[0],
    }),

    afterSale(afterID: string) {
      const found = afterSales.get(afterID);
      if (!found) throw new Error(`There is no case "${afterID}".`);
      const [shared, buyers] = chats.about(ChatBusiness.AfterSale, afterID);
      return {
        title: '与接手客服聊天中',
        afterID,
        orderId: found.order.id,
        roleType: 1,
        orderState: found.state,
        dealType: found.order.dealType,
        goodTitle: found.order.lines[0]?.listing.title,
        goodPrice: found.order.price,
        gameIcon: GAMES.flagship.Icon,
        buyerSellerGroupID: shared?.id,
        serviceGroupID: buyers?.id,
      };
    },
  };
}
