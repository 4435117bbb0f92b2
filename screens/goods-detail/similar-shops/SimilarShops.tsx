import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { GoodsItem } from '#/components/goods/row/GoodsItem';
import { CreditIcons } from '#/components/goods/seller/CreditIcons';
import { FocusAwareStatusBar } from '#/components/layout/FocusAwareStatusBar';
import { PagedList } from '#/components/lists/PagedList';
import { Picture } from '#/components/picture/Picture';
import { CommonWhite } from '#/core/constants/colors';
import { fontSize, goodsGradient, radius, space } from '#/core/constants/theme';
import { backCreditLevel } from '#/core/goods/creditLevel';
import type { GoodsItemData } from '#/core/goods/goodsItem';
import { usePagedList } from '#/core/hooks/usePagedList';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import type { ImageBrowserItem } from '#/core/media/imageBrowserItem';
import { goBack } from '#/core/navigation/navigate';
import type { ScreenProps } from '#/core/navigation/routes';
import { ShareHeader } from '#/screens/goods-detail/parts/ShareHeader';
import { GoodsShare } from '#/screens/goods-detail/share/GoodsShare';
import { getSimilarGoodsList } from './similarGoods';

const showPictures = (pictures: ImageBrowserItem[], index: number) =>
  ImageBrowserTool.showImage(pictures, index, '', '卖家自传截图');

export function SimilarShops({ route }: ScreenProps<'SimilarShops'>) {
  const { shopNumber, dellNum, img, name, title, contet, imgUrl } = route.params;
  const [isSharing, setSharing] = useState(false);
  const list = usePagedList<GoodsItemData>({
    key: shopNumber,
    load: (pageIndex, { rows, options }) => getSimilarGoodsList(shopNumber, pageIndex, rows.length, options),
  });

  return (
    <LinearGradient colors={goodsGradient} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.screen}>
      <FocusAwareStatusBar barStyle="light-content" />
      <ShareHeader
        title="卖家同类商品"
        color={CommonWhite}
        onBack={goBack}
        onShare={() => setSharing(true)}
      />
      <View style={styles.seller}>
        <Picture uri={img} style={styles.avatar} />
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {name}
          </Text>
          {backCreditLevel(dellNum).count > 0 && (
            <View style={styles.credit}>
              <CreditIcons points={dellNum} size={13} />
            </View>
          )}
        </View>
      </View>
      <View style={styles.list}>
        <PagedList
          list={list}
          renderItem={({ item }) => <GoodsItem item={item} onPressPicture={showPictures} />}
        />
      </View>
      <GoodsShare
        visible={isSharing}
        isDetail={false}
        shopNumber={shopNumber}
        title={title}
        contet={contet}
        imgUrl={imgUrl}
        cancel={() => setSharing(false)}
      />
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  seller: { flexDirection: 'row', gap: space.md, height: 66, paddingHorizontal: space.lg },
  avatar: { width: 50, height: 50, borderWidth: 2, borderColor: CommonWhite, borderRadius: radius.pill },
  texts: { flex: 1, height: 50, alignItems: 'flex-start', justifyContent: 'center', gap: space.xs },
  name: { fontSize: fontSize.title, fontWeight: '600', color: CommonWhite },
  credit: {
    paddingHorizontal: 6,
    paddingVertical: space.xxs,
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
  },
  list: {
    flex: 1,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: CommonWhite,
    overflow: 'hidden',
  },
});
