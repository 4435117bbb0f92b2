import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Price } from '#/components/goods/Price';
import { Picture } from '#/components/picture/Picture';
import { CommonWhite } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { handleImageUrl } from '#/core/text/addresses';
import { ChatDetailTitleTag } from './ChatDetailTitleTag';

/** A game's icon, at the size that a strip or a row needs. */
export function smallIcon(address: string | undefined) {
  const whole = handleImageUrl(address);
  return whole && `${whole}?x-oss-process=image/resize,w_200/format,webp`;
}

interface ChatGoodsStripProps {
  picture: string | null | undefined;
  dealType: number | undefined;
  title: string | undefined;
  price: number | undefined;
  /** Small buttons, which follow the price and wrap when they must. */
  children?: ReactNode;
}

/** What a chat is about, above its messages. */
export function ChatGoodsStrip({ picture, dealType, title, price = 0, children }: ChatGoodsStripProps) {
  return (
    <View style={styles.strip}>
      <View style={styles.goods}>
        <Picture uri={picture} style={styles.picture} />
        <View style={styles.title}>
          <ChatDetailTitleTag dealType={dealType} title={title} />
        </View>
      </View>
      <View style={styles.foot}>
        <Price amount={price} spaced style={styles.price} />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { gap: space.sm, paddingHorizontal: space.md, paddingVertical: 10, backgroundColor: CommonWhite },
  goods: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  picture: { width: 44, height: 44, borderRadius: radius.md },
  title: { flex: 1 },
  foot: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'flex-end', gap: 6 },
  price: { flexGrow: 1 },
});
