import { FlashList } from '@shopify/flash-list';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ConversationCard } from '#/components/chat/ConversationCard';
import { Page } from '#/components/layout/Page';
import { CommonListViewFooter } from '#/components/lists/CommonListViewFooter';
import { CommonLoadingEmptyView } from '#/components/lists/CommonLoadingEmptyView';
import { ListCell } from '#/components/lists/ListCell';
import { partnerTitle } from '#/core/chat/groups';
import { space } from '#/core/constants/theme';
import { WATERMARK } from '#/core/goods/pictures';
import { FooterState } from '#/core/hooks/pager';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { InquiryItemCell } from '#/screens/message/conversations/rows';
import type { PreSaleDialogRow } from './dialogRow';
import { useInquiries } from './useInquiries';

const pictureOf = ({ ShopPicture }: PreSaleDialogRow) => ShopPicture && `${ShopPicture}${WATERMARK}`;

export function ProductInquiryList() {
  const { bottom } = useSafeAreaInsets();
  const { rows, hasWaited, markRead } = useInquiries();
  const lastIndex = rows.length - 1;

  function open(row: PreSaleDialogRow) {
    markRead(row.GroupId);
    NavigationHelper.pushNextComponent('ProductInquiryChat', partnerTitle(row.UserType), {
      shopNo: row.ShopNo ?? '',
      groupId: row.GroupId,
      groupType: row.GroupType,
      userType: row.UserType,
      shopPicture: pictureOf(row),
    });
  }

  return (
    <Page>
      <FlashList
        CellRendererComponent={ListCell}
        data={rows}
        keyExtractor={({ GroupId }) => GroupId}
        maintainVisibleContentPosition={{ disabled: true }}
        extraData={lastIndex}
        contentContainerStyle={{ paddingTop: space.md, paddingBottom: bottom }}
        renderItem={({ item, index }) => (
          <ConversationCard index={index} lastIndex={lastIndex}>
            <InquiryItemCell
              goods={item}
              picture={pictureOf(item)}
              unread={item.UnreadMsgCount}
              lastMessage={item.LastContent}
              time={item.ChangeTime}
              onPress={() => open(item)}
            />
          </ConversationCard>
        )}
        ListEmptyComponent={<CommonLoadingEmptyView showEmptyView={hasWaited} />}
        ListFooterComponent={
          <CommonListViewFooter
            state={rows.length > 0 ? FooterState.End : FooterState.Idle}
            needTopBorder={false}
          />
        }
      />
    </Page>
  );
}
