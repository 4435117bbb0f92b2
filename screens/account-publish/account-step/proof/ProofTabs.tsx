import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonFF3636, CommonLineColor, ThemeColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { watermarked } from '#/core/goods/pictures';
import type { ProofPictures } from './useProofPictures';

const TILE = 74;
const COLUMNS = 3;
const GAP = 11;
/** What the dialog and its paddings take of the window's width. */
const SIDES = 80 + 2 * space.lg;

interface TabProps {
  goToRobotChat: () => void;
}

export function GivenProof({ proof, goToRobotChat }: TabProps & { proof: ProofPictures }) {
  return (
    <>
      <Text style={styles.text}>
        您没有发布此账号的权限，如需继续发布，请上传交易证明来证明您是此账号的所有者。
      </Text>
      <PictureGrid title="证明图片" uploads={proof} />
      <ServiceLine before="如有疑问，请联系" onPress={goToRobotChat} />
    </>
  );
}

interface NoProofProps extends TabProps {
  reason: string;
  setReason: (reason: string) => void;
  evidence: ProofPictures;
}

export function NoProof({ reason, setReason, evidence, goToRobotChat }: NoProofProps) {
  return (
    <>
      <Text style={styles.text}>
        <Text style={styles.marker}>*</Text> 无法提供交易证明原因：
      </Text>
      <TextField
        multiline
        label="无法提供交易证明原因"
        value={reason}
        placeholder="请输入无法提供交易证明原因（限200字）"
        maxLength={200}
        onChangeText={setReason}
        style={styles.reason}
      />
      <Text style={styles.text}>如您有无法提供交易证明的证据图片，请在下方上传：</Text>
      <PictureGrid title="证据图片" uploads={evidence} />
      <ServiceLine before="若无法正常发布，请联系" onPress={goToRobotChat} />
    </>
  );
}

function PictureGrid({ title, uploads }: { title: string; uploads: ProofPictures }) {
  const { pictures, isUploading, room, add, view, remove } = uploads;
  const fitting = Math.floor((useWindowDimensions().width - SIDES - GAP * (COLUMNS - 1)) / COLUMNS);
  const size = Math.min(TILE, fitting);
  return (
    <View style={styles.grid}>
      {pictures.map((picture, index) => (
        <PictureTile
          key={index}
          title={`第${index + 1}张${title}`}
          address={watermarked(picture.url) ?? null}
          size={size}
          onView={() => view(index)}
          onDelete={() => remove(picture)}
        />
      ))}
      {room > 0 && (
        <PictureTile title={title} address={null} size={size} isUploading={isUploading} onAdd={add} />
      )}
    </View>
  );
}

function ServiceLine({ before, onPress }: { before: string; onPress: () => void }) {
  return (
    <Text style={styles.text}>
      {before}
      <Text role="link" onPress={onPress} style={styles.link}>
        咨询客服
      </Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { ...CommonStyle.text13SubTitleStyle, lineHeight: 19 },
  marker: { color: CommonFF3636 },
  reason: { height: 60, padding: space.sm, borderRadius: radius.sm, backgroundColor: CommonLineColor },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, paddingTop: space.xs },
  link: { color: ThemeColor },
});
