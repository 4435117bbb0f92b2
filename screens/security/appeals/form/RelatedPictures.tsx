import { StyleSheet, Text, View } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { EvidenceGrid } from '#/components/uploads/EvidenceGrid';
import { space } from '#/core/constants/theme';
import { getRelateImgUrls } from '#/core/text/addresses';
import { usePictureUploads } from '#/core/uploads/usePictureUploads';
import { SIDE } from './measures';

const MOST_PICTURES = 4;

/** Pictures that support an appeal. Reports their URLs as one text. */
export function RelatedPictures({ onChange }: { onChange: (addresses: string) => void }) {
  const uploads = usePictureUploads({
    max: MOST_PICTURES,
    deletion: 'never',
    onChange: (pictures) => onChange(getRelateImgUrls(pictures)),
  });
  return (
    <View style={styles.block}>
      <Text style={CommonStyle.text14DefaultBoldStyle}>
        相关图片
        <Text style={[CommonStyle.text12LightStyle, styles.hint]}>（请上传对申诉有利的图片）</Text>
      </Text>
      <EvidenceGrid title="相关图片" offersCamera canView={false} uploads={uploads} />
    </View>
  );
}

const styles = StyleSheet.create({
  hint: { fontWeight: 'normal' },
  block: { gap: space.md, padding: SIDE },
});
