import { StyleSheet, Text, View } from 'react-native';
import { DealTypeText } from '#/components/order/DealTypeText';
import { OrderDealType } from '#/core/api/order/codes';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize } from '#/core/constants/theme';

const EM_SPACE = '\u2003';

/** The deal types whose label has four characters. */
const WIDE_LABELS = [
  OrderDealType.ServiceDelivery,
  OrderDealType.SellerDelivery,
  OrderDealType.SellerDirect,
  OrderDealType.SellerDirectWithProof,
];

/** A goods title that flows around its deal-type label. */
export function ChatDetailTitleTag({
  dealType,
  title = '',
}: {
  dealType: number | undefined;
  title?: string;
}) {
  const room = EM_SPACE.repeat(WIDE_LABELS.includes(Number(dealType)) ? 5 : 3);
  return (
    <View>
      <Text numberOfLines={2} style={styles.title}>
        {room + title}
      </Text>
      <DealTypeText dealType={dealType} style={styles.tag} />
    </View>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: fontSize.body, lineHeight: 20, color: CommonTitleGrayColor },
  tag: { position: 'absolute', top: 0, left: 0 },
});
