import { FlatList, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Touchable } from '#/components/controls/Touchable';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { CommonEmptyView } from '#/components/lists/CommonEmptyView';
import { CommonListViewFooter } from '#/components/lists/CommonListViewFooter';
import { LoadState } from '#/components/lists/LoadState';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { type RecycleMerchant, recyclingApi } from '#/core/api/da/recycling';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space, themeTint } from '#/core/constants/theme';
import { FooterState } from '#/core/hooks/pager';
import { useLoad } from '#/core/hooks/useLoad';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import type { ScreenProps } from '#/core/navigation/routes';
import { call } from '#/core/request/call';
import { handleImageUrl } from '#/core/text/addresses';
import { contactMerchant } from './contactMerchant';
import { RecycleScene } from './RecycleScene';

/** The merchants who buy back accounts of one game. A press opens the chat with one of them. */
export function ChooseRecycleMerchant({ route }: ScreenProps<'ChooseRecycleMerchant'>) {
  const { Id: id } = route.params.gameInfo;
  const { bottom } = useSafeAreaInsets();
  const merchants = useLoad((options) => call(recyclingApi.merchants, { id }, options), { key: id });
  const contact = useSubmitLock((isStillThere, merchant: RecycleMerchant) =>
    contactMerchant(isStillThere, merchant.Id, merchants.reload),
  );

  return (
    <Page background={CommonWhite}>
      <RecycleScene ornate />
      {merchants.status === 'ready' ? (
        <FlatList
          data={merchants.data}
          keyExtractor={({ Id }) => Id}
          renderItem={({ item }) => <RecycleMerchantRow item={item} onTapBtn={contact} />}
          ItemSeparatorComponent={InsetSeparator}
          ListEmptyComponent={CommonEmptyView}
          ListFooterComponent={
            <CommonListViewFooter
              state={merchants.data?.length ? FooterState.End : FooterState.Idle}
              tip="已经到底了呢"
            />
          }
          contentContainerStyle={{ paddingBottom: bottom }}
        />
      ) : (
        <LoadState status={merchants.status} onRetry={merchants.reload} />
      )}
    </Page>
  );
}

const InsetSeparator = () => <CommonSeparator leftMargin={75} />;

interface RecycleMerchantRowProps {
  item: RecycleMerchant;
  onTapBtn: (item: RecycleMerchant) => void;
}

const RecycleMerchantRow = ({ item, onTapBtn }: RecycleMerchantRowProps) => (
  <Touchable labelledByContent feedback="highlight" onPress={() => onTapBtn(item)} style={styles.row}>
    <Picture uri={handleImageUrl(item.MerchantPic)} style={styles.avatar} />
    <View style={styles.words}>
      <Text numberOfLines={1} style={CommonStyle.text15DefaultBoldStyle}>
        {item.MerchantTitle}
      </Text>
      <Text numberOfLines={1} style={CommonStyle.text12LightStyle}>
        {item.MerchantJianJie}
      </Text>
    </View>
    <Text style={styles.pill}>出号给TA</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    height: 88,
    paddingHorizontal: space.md,
  },
  avatar: { width: 50, height: 50, borderRadius: radius.pill },
  words: { flex: 1, gap: 6 },
  pill: {
    paddingHorizontal: space.md,
    borderRadius: radius.pill,
    overflow: 'hidden',
    backgroundColor: themeTint,
    fontSize: fontSize.note,
    lineHeight: 28,
    color: ThemeColor,
  },
});
