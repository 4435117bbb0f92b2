import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { FieldType } from '#/core/api/form/codes';
import type { ExtractedAccountField } from '#/core/api/order/gameAccount';
import { CommonLightGrayColor, CommonSubTitleGrayColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { additionalAccounts } from './accountRows';

const SHOWN_AT_FIRST = 3;

interface AccountInfoRowProps {
  row: ExtractedAccountField;
  isAllOpen: boolean;
  onOpenAll(): void;
}

export function AccountInfoRow({ row, isAllOpen, onOpenAll }: AccountInfoRowProps) {
  const accounts = additionalAccounts(row) ?? [row.Value];
  const isCut = !isAllOpen && accounts.length > SHOWN_AT_FIRST;
  const lines = accounts.length > 1 ? accounts.map((account, index) => `${index + 1}.${account}`) : accounts;

  return (
    <View>
      <View style={[CommonStyle.viewRowStart, styles.row]}>
        <Text style={[CommonStyle.text14DefaultStyle, styles.name]}>{row.FldName}</Text>
        {Number(row.FldType) === FieldType.Picture ? (
          <Picture uri={row.Value} label={row.FldName} style={styles.picture} />
        ) : (
          <View style={styles.values}>
            {(isCut ? lines.slice(0, SHOWN_AT_FIRST) : lines).map((line, index) => (
              <Text key={index} selectable style={styles.value}>
                {line}
              </Text>
            ))}
          </View>
        )}
      </View>
      {isCut && (
        <Touchable label="全部追加账号" onPress={onOpenAll} style={[CommonStyle.rowCenter, styles.more]}>
          <Text style={styles.moreText}>全部追加账号</Text>
          <ChevronUp size={14} color={CommonLightGrayColor} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 50, justifyContent: 'space-between', gap: space.md, padding: space.lg },
  name: { maxWidth: '50%', lineHeight: 18 },
  picture: { width: 45, height: 45, marginVertical: -space.sm, borderRadius: radius.sm },
  values: { flexShrink: 1, maxWidth: 200, gap: 6 },
  value: { fontSize: fontSize.body, lineHeight: 18, color: CommonSubTitleGrayColor, textAlign: 'right' },
  more: { gap: space.xxs, paddingBottom: space.md },
  moreText: { fontSize: fontSize.caption, color: CommonLightGrayColor },
});
