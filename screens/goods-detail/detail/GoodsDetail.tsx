import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { LoadState } from '#/components/lists/LoadState';
import { Spinner } from '#/components/lists/Spinner';
import { CommonF7F8FC } from '#/core/constants/colors';
import type { ScreenProps } from '#/core/navigation/routes';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';
import { ShareHeader } from '#/screens/goods-detail/parts/ShareHeader';
import { useBackFromGoods } from '#/screens/goods-detail/parts/useBackFromGoods';
import { GoodsPage } from './GoodsPage';
import { useGoodsDetail } from './useGoodsDetail';

export function GoodsDetail({ route }: ScreenProps<'GoodsDetail'>) {
  const { detail, hasFailed, ...goods } = useGoodsDetail(route);
  const back = useBackFromGoods({ offersService: false });
  useScreenBackKey(back);

  return (
    <View style={styles.screen}>
      {detail && (
        <>
          <LinearGradient colors={['#FFD9BA', '#FFEBDC', CommonF7F8FC]} style={styles.glow} />
          <GoodsPage detail={detail} {...goods} onBack={back} />
        </>
      )}
      {hasFailed && (
        <>
          <ShareHeader title="商品详情" onBack={back} />
          <LoadState status="failed" onRetry={() => goods.reloadData(goods.shopNumber)} />
        </>
      )}
      {!detail && !hasFailed && <Spinner size="large" style={styles.spinner} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: CommonF7F8FC },
  glow: { position: 'absolute', top: 0, right: 0, left: 0, height: 300 },
  spinner: { flex: 1 },
});
