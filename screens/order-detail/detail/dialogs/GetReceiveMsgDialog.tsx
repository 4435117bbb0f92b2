import Copy from 'lucide-react-native/icons/copy';
import { useEffect, useState } from 'react';
import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CloseButton } from '#/components/controls/CloseButton';
import { Touchable } from '#/components/controls/Touchable';
import { Dialog } from '#/components/dialogs/Dialog';
import { CommonListViewFooter } from '#/components/lists/CommonListViewFooter';
import { LoadState } from '#/components/lists/LoadState';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { deliveryApi } from '#/core/api/order/delivery';
import { CommonF7F8FC, CommonLightGrayColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { FooterState } from '#/core/hooks/pager';
import { useLatest } from '#/core/hooks/useLatest';
import { useStableCallback } from '#/core/hooks/useStableCallback';
import { call } from '#/core/request/call';
import { copyText } from '#/core/text/copyText';

interface GetReceiveMsgDialogProps {
  visible: boolean;
  orderId: string;
  cancelClick: () => void;
}

/** Goods that were sent automatically, as lines of text. Each opening reloads them, while the old ones still show. */
export function GetReceiveMsgDialog({ visible, orderId, cancelClick }: GetReceiveMsgDialogProps) {
  const { width } = useWindowDimensions();
  const latest = useLatest();
  const [lines, setLines] = useState<string[]>();
  const [hasFailed, setFailed] = useState(false);

  const ask = useStableCallback(async () => {
    const isCurrent = latest.begin();
    setFailed(false);
    const answer = await call(deliveryApi.receiptLines, { orderId });
    if (!isCurrent()) return;
    setFailed(!answer.ok);
    if (answer.ok) setLines(answer.data ?? []);
  });
  useEffect(() => {
    if (visible) void ask();
  }, [visible, ask]);

  return (
    <Dialog visible={visible} label="提取收货信息" onClose={cancelClick} style={{ width: width - 40 }}>
      <View style={[CommonStyle.rowCenter, styles.header]}>
        <Text role="heading" style={CommonStyle.text18BStyle}>
          {' 提取收货信息'}
        </Text>
        <CloseButton onPress={cancelClick} style={styles.close} />
      </View>
      <FlatList
        data={lines}
        style={styles.list}
        contentContainerStyle={styles.lines}
        renderItem={({ item, index }) => (
          <Touchable
            labelledByContent
            onPress={() => copyText(item, '收货信息已复制')}
            style={[CommonStyle.viewRow, styles.line]}
          >
            <Text style={CommonStyle.text14ThemeBoldStyle}>{index + 1}</Text>
            <Text style={[CommonStyle.text13DefaultStyle, styles.text]}>{item}</Text>
            <Copy size={14} color={CommonLightGrayColor} />
          </Touchable>
        )}
        ListFooterComponent={
          hasFailed && !lines ? (
            <LoadState status="failed" onRetry={ask} />
          ) : (
            <CommonListViewFooter state={lines ? FooterState.End : FooterState.Loading} />
          )
        }
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  header: { height: 50 },
  close: { position: 'absolute', right: space.xs },
  list: { height: 320, flexGrow: 0 },
  lines: { gap: space.sm, paddingHorizontal: space.lg },
  line: { gap: space.md, padding: space.md, borderRadius: radius.md, backgroundColor: CommonF7F8FC },
  text: { flex: 1, lineHeight: 19 },
});
