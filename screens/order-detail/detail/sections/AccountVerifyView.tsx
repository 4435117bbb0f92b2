import CircleCheck from 'lucide-react-native/icons/circle-check';
import CircleMinus from 'lucide-react-native/icons/circle-minus';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { VerificationReport } from '#/core/api/goods/auditReport';
import { CommonCCCCCC, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { viewerPictures } from '#/core/media/imageBrowserItem';
import { FactRow } from './FactRow';
import { Thumbnails } from './Thumbnails';
import { getSafeVerifyType, Verdict } from './verdict';

/** What customer service found on logging into the account. */
export function AccountVerifyView({ report }: { report?: VerificationReport }) {
  const columns = report?.ColumnList ?? [];
  const images = report?.ImageList ?? [];
  if (columns.length + images.length === 0) return null;

  return (
    <Card style={styles.card}>
      <Text selectable role="heading" style={CommonStyle.text14BoldDefaultStyle}>
        账号安全信息验证结果：
      </Text>
      {columns.map(({ Name = '', CheckedValues }, index) => (
        <FactRow key={`${Name} ${index}`} label={`${Name}：`}>
          {CheckedValues?.map((text, position) => (
            <Finding key={`${text} ${String(position)}`} text={text} />
          ))}
        </FactRow>
      ))}
      {images.map(({ Name = '', CheckedValues }, index) => (
        <FactRow key={`${Name} ${index}`} label={`${Name}：`}>
          <Thumbnails
            kind={Name}
            addresses={CheckedValues ?? []}
            onView={(position) => ImageBrowserTool.showImage(viewerPictures(CheckedValues ?? []), position)}
          />
        </FactRow>
      ))}
    </Card>
  );
}

function Finding({ text }: { text: string }) {
  const verdict = getSafeVerifyType(text);
  return (
    <View style={[CommonStyle.viewRow, styles.finding]}>
      <View aria-hidden style={styles.mark}>
        {verdict === Verdict.Yes && <CircleCheck size={16} color={CommonWhite} fill={ThemeColor} />}
        {verdict === Verdict.No && <CircleMinus size={16} color={CommonWhite} fill={CommonCCCCCC} />}
      </View>
      <Text selectable style={[CommonStyle.text12DefaultStyle, styles.text]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 10 },
  finding: { maxWidth: '100%', gap: space.xxs, paddingLeft: space.xs },
  mark: { width: 16, height: 16 },
  text: { flexShrink: 1, lineHeight: 20 },
});
