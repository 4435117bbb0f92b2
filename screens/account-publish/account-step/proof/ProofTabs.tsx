/*
 * Draws the two bodies of the proof dialog: one for pictures that prove ownership, the other for a
 * written reason with optional evidence. Both get their entries and callbacks from the dialog and
 * keep nothing themselves, so switching tabs loses nothing. They share the picture grid and the
 * closing line that links to customer service.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { InlineLink } from '#/components/controls/InlineLink';
import { GoodsPictureTiles } from '#/components/form/publish/inputs/GoodsPictureTiles';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonFF3636, CommonLineColor, ThemeColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import type { ProofPictures } from './useProofPictures';

const THROTTLE_MS = 1500;
const TILE = 74;
const COLUMNS = 3;
const GAP = 11;
/** The width that the dialog's margins and paddings take up. */
const SIDES = 80 + 2 * space.lg;

interface TabProps {
  /**
   * The dialog passes a wrapped callback that hides it before the chat is opened.
   */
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
  /**
   * Any text other than '' counts as a reason, even a single space.
   */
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
  // Shares the width between three tiles and their two gaps, and rounds down so that the row
  // doesn't wrap early. If 210 is left after `SIDES`, (210 - 22) / 3 gives 62; if 260 is left, the
  // result is 79 and `TILE` caps it at 74.
  const fitting = Math.floor((useWindowDimensions().width - SIDES - GAP * (COLUMNS - 1)) / COLUMNS);
  return (
    <View style={styles.grid}>
      <GoodsPictureTiles
        uploads={uploads}
        title={title}
        size={Math.min(TILE, fitting)}
        throttleMs={THROTTLE_MS}
      />
    </View>
  );
}

/**
 * The link sits inside the sentence's own `Text`, so both wrap as one line of text.
 */
function ServiceLine({ before, onPress }: { before: string; onPress: () => void }) {
  return (
    <Text style={styles.text}>
      {before}
      <InlineLink onPress={onPress} style={styles.link}>
        咨询客服
      </InlineLink>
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
