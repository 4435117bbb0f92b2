import BadgeJapaneseYen from 'lucide-react-native/icons/badge-japanese-yen';
import Headset from 'lucide-react-native/icons/headset';
import MessageCircleMore from 'lucide-react-native/icons/message-circle-more';
import Star from 'lucide-react-native/icons/star';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { BottomBar } from '#/components/layout/BottomBar';
import { PreSalesChatType } from '#/core/api/goods/preSalesChat';
import { goodsGradient, space } from '#/core/constants/theme';
import { OperationButtonItem } from './OperationButtonItem';
import { TipView } from './TipView';
import { type ActionBarInputs, useActionBar } from './useActionBar';

interface GoodsDetailBottomViewProps extends ActionBarInputs {
  canChat: boolean;
  chatType?: PreSalesChatType;
  /** The buyer can ask for a lower price. */
  isReduction: boolean;
  serviceClick: () => void;
  reloadData: (shopNumber: string) => void;
}

export function GoodsDetailBottomView({
  canChat,
  chatType,
  isReduction,
  serviceClick,
  reloadData,
  ...inputs
}: GoodsDetailBottomViewProps) {
  const bar = useActionBar(inputs);
  const isSellerChat = chatType === PreSalesChatType.Seller;

  return (
    <BottomBar above={<TipView tip={bar.tip} reloadData={reloadData} />} style={styles.row}>
      <View style={styles.actions}>
        <OperationButtonItem
          title={bar.isCollected ? '已收藏' : '收藏'}
          icon={Star}
          isActive={bar.isCollected}
          onPress={bar.likeClick}
        />
        {isReduction && (
          <OperationButtonItem title="求降价" icon={BadgeJapaneseYen} onPress={bar.askPriceCut} />
        )}
        {canChat && (
          <OperationButtonItem
            title={isSellerChat ? '联系卖家' : '咨询客服'}
            icon={isSellerChat ? MessageCircleMore : Headset}
            onPress={serviceClick}
          />
        )}
      </View>
      <Button
        label={bar.isBlocked ? '无法购买' : '立即购买'}
        gradient={goodsGradient}
        disabled={bar.isBlocked}
        busy={bar.isBuying}
        onPress={bar.buyNow}
        style={[styles.buy, bar.isBlocked && styles.blocked]}
      />
    </BottomBar>
  );
}

const styles = StyleSheet.create({
  row: { height: 62, gap: space.sm, paddingLeft: space.sm, paddingRight: space.md },
  actions: { flexDirection: 'row' },
  buy: { flex: 1 },
  blocked: { opacity: 0.5 },
});
