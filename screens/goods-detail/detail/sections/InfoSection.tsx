import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { HtmlView } from '#/components/html/HtmlView';
import {
  CommonBlueColor,
  CommonF7F8FC,
  CommonPlateGrayColor,
  CommonSubTitleGrayColor,
  CommonTitleGrayColor,
} from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { copyText } from '#/core/text/copyText';
import { getHtmlData } from '#/core/text/html';
import { GOODS_NUMBER_KEY, type GoodsInfoRow } from '#/screens/goods-detail/detail/infoRows';
import { type Measured, Section } from './Section';

export function InfoSection({ ref, rows }: Measured & { rows: GoodsInfoRow[] }) {
  return (
    <Section ref={ref} title="商品信息">
      <View style={styles.table}>
        {rows.map(({ key, value }, index) => (
          <View key={index} style={[styles.row, index > 0 && styles.ruled]}>
            <View style={styles.keyCell}>
              <Text numberOfLines={2} style={styles.key}>
                {key}
              </Text>
            </View>
            <View style={styles.valueCell}>
              {key.includes('描述') ? (
                <HtmlView
                  html={getHtmlData(value)}
                  textStyle={styles.value}
                  maxImageWidth={160}
                  style={styles.html}
                />
              ) : (
                <Text style={styles.value}>{value}</Text>
              )}
              {key === GOODS_NUMBER_KEY && (
                <Touchable label="复制" hitSlop={10} onPress={() => copyText(value)}>
                  <Text style={[styles.value, styles.copy]}>复制</Text>
                </Touchable>
              )}
            </View>
          </View>
        ))}
      </View>
    </Section>
  );
}

const styles = StyleSheet.create({
  table: { borderWidth: 1, borderColor: CommonPlateGrayColor, borderRadius: radius.md, overflow: 'hidden' },
  row: { flexDirection: 'row' },
  ruled: { borderTopWidth: 1, borderTopColor: CommonPlateGrayColor },
  keyCell: { width: 78, padding: 10, backgroundColor: CommonF7F8FC },
  key: { fontSize: fontSize.note, lineHeight: 20, color: CommonSubTitleGrayColor },
  valueCell: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', columnGap: space.sm, padding: 10 },
  value: { maxWidth: '100%', fontSize: fontSize.note, lineHeight: 20, color: CommonTitleGrayColor },
  html: { flex: 1 },
  copy: { color: CommonBlueColor },
});
