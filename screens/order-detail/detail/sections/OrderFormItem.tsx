import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { Touchable } from '#/components/controls/Touchable';
import { HtmlView } from '#/components/html/HtmlView';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { FieldType } from '#/core/api/form/codes';
import { space } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { viewerPictures } from '#/core/media/imageBrowserItem';
import { currentRouteName, pushScreen } from '#/core/navigation/navigate';
import type { CompletedOrder } from '#/core/orders/completeOrder';
import { copyText } from '#/core/text/copyText';
import { getHtmlData } from '#/core/text/html';
import { openTransfer } from '#/screens/order-detail/detail/destinations';
import { isBuyer } from '#/screens/order-detail/detail/sides';
import { FactRow, VALUE_WIDTH } from './FactRow';
import type { OrderInfoRow } from './infoRows';
import { ScreenshotItemView } from './Thumbnails';

interface OrderFormItemProps {
  order: CompletedOrder;
  rows: OrderInfoRow[];
  onCheckRole: (roleName: string) => void;
}

export function OrderFormItem({ order, rows, onCheckRole }: OrderFormItemProps) {
  return rows.map((row, index) => {
    const label = row.FldName ?? '';
    const value = String(row.Value ?? '');
    // No index in the key: rows that load late would remount those below them, perhaps during a tap.
    const namesakes = rows.slice(0, index).filter(({ FldName }) => FldName === row.FldName).length;
    return (
      <FactRow key={`${label} ${namesakes}`} label={label} note={row.desc}>
        {label.includes('收货角色') && !isBuyer(order) && (
          <View style={CommonStyle.viewRow}>
            <Link text="复制 " onPress={() => copyText(value, '角色名已复制')} />
            <Link text=" 验证角色名  " onPress={() => onCheckRole(value)} />
          </View>
        )}
        <Value row={row} value={value} />
        {row.IsTransferAccount && (
          <Button
            label="追加过户"
            variant="outline"
            size="small"
            onPress={() => openTransfer(order.Id)}
            style={styles.chip}
          />
        )}
      </FactRow>
    );
  });
}

function openLink(url: string) {
  if (currentRouteName() !== 'webView') pushScreen('webView', { url });
}

function Value({ row, value }: { row: OrderInfoRow; value: string }) {
  if (row.isHtml) {
    return (
      <HtmlView
        html={getHtmlData(value)}
        selectable
        maxImageWidth={VALUE_WIDTH}
        textStyle={[CommonStyle.text13DefaultStyle, styles.line, styles.value]}
        onTapLink={openLink}
        style={styles.html}
      />
    );
  }
  if (row.FldType === FieldType.Picture || row.FldType === FieldType.SwitchedPicture) {
    const view = () => ImageBrowserTool.showImage(viewerPictures([value]));
    return value ? <ScreenshotItemView address={value} name={row.FldName ?? '图片'} onView={view} /> : null;
  }
  return (
    <Text selectable style={[CommonStyle.text13DefaultStyle, styles.line, styles.value]}>
      {value}
    </Text>
  );
}

function Link({ text, onPress }: { text: string; onPress: () => void }) {
  return (
    <Touchable label={text.trim()} hitSlop={{ top: 10, bottom: 10 }} onPress={onPress}>
      <Text style={[CommonStyle.text13ThemeStyle, styles.line]}>{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { lineHeight: 20 },
  value: { maxWidth: '100%', textAlign: 'right' },
  html: { maxWidth: '100%' },
  chip: { height: 22, marginLeft: space.xs, paddingHorizontal: space.sm },
});
