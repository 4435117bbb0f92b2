import { Platform, type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { OrderDealType } from '#/core/api/order/codes';
import {
  CommonDaiChongColor,
  CommonDanBaoColor,
  CommonDanBaoDaColor,
  CommonDianKaColor,
  CommonDianQuanColor,
  CommonJiShouColor,
  CommonShangChengColor,
  CommonShouChongColor,
  CommonShouHuoColor,
  CommonXuChongColor,
  CommonZhangHaoColor,
} from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';

const BADGES: Record<number, { word: string; color: string }> = {
  [OrderDealType.ServiceDelivery]: { word: '客服代发', color: CommonJiShouColor },
  [OrderDealType.SellerDelivery]: { word: '卖家发货', color: CommonDanBaoColor },
  [OrderDealType.Account]: { word: '账号', color: CommonZhangHaoColor },
  [OrderDealType.Mall]: { word: '商城', color: CommonShangChengColor },
  [OrderDealType.Receiving]: { word: '收货', color: CommonShouHuoColor },
  [OrderDealType.FirstCharge]: { word: '首充', color: CommonShouChongColor },
  [OrderDealType.Renewal]: { word: '续充', color: CommonXuChongColor },
  [OrderDealType.TopUp]: { word: '代充', color: CommonDaiChongColor },
  [OrderDealType.PointCard]: { word: '点卡', color: CommonDianKaColor },
  [OrderDealType.Coupon]: { word: '点券', color: CommonDianQuanColor },
  [OrderDealType.SellerDirect]: { word: '卖家发货', color: CommonDanBaoDaColor },
  [OrderDealType.SellerDirectWithProof]: { word: '卖家发货', color: CommonDanBaoColor },
};

interface DealTypeTextProps {
  /** An `OrderDealType`, as a number or its text. */
  dealType: number | string | null | undefined;
  style?: StyleProp<TextStyle>;
}

/** The coloured badge of a trade mode. */
export function DealTypeText({ dealType, style }: DealTypeTextProps) {
  const badge = BADGES[Number(dealType)];
  return (
    <Text style={[CommonStyle.text12WhiteStyle, styles.badge, { backgroundColor: badge?.color }, style]}>
      {badge?.word}
    </Text>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexShrink: 0,
    minWidth: Platform.select({ android: 33 }),
    paddingHorizontal: 4,
    paddingVertical: 3,
    borderRadius: radius.sm,
    lineHeight: 14,
    textAlign: 'center',
    overflow: 'hidden',
  },
});
