import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Dialog } from '#/components/dialogs/Dialog';
import { DialogButtons } from '#/components/dialogs/DialogButtons';
import { useShowing } from '#/components/form/sheets/useShowing';
import { TypingScroll } from '#/components/layout/TypingScroll';
import { TabStrip } from '#/components/tabs/TabStrip';
import { CommonTitleGrayColor, ThemeColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { GivenProof, NoProof } from './ProofTabs';
import { useProofPictures } from './useProofPictures';

const TABS = [
  { key: 'proof', label: '有交易证明' },
  { key: 'reason', label: '无法提供交易证明' },
] as const;

const MOST_EVIDENCE = 3;

interface UploadDealProofProps {
  visible: boolean;
  /** `urls` are the pictures of the proof. Without a proof, they are evidence for `reason`. */
  sureClick: (hasProof: boolean, reason: string, urls: string[]) => void;
  cancelClick: () => void;
  goToRobotChat: () => void;
}

/**
 * Asks the seller to prove that they own the game account, since other goods offer it, too. Hides before each callback.
 */
export function UploadDealProof(props: UploadDealProofProps) {
  const { visible, key, hide } = useShowing(props.visible);
  const hiding =
    <Args extends unknown[]>(report: (...args: Args) => void) =>
    (...args: Args) => {
      hide();
      report(...args);
    };
  return (
    <ProofDialog
      key={key}
      visible={visible}
      sureClick={hiding(props.sureClick)}
      cancelClick={hiding(props.cancelClick)}
      goToRobotChat={hiding(props.goToRobotChat)}
    />
  );
}

/**
 * Remounted each time it opens. Holds the entries, since `Dialog` unmounts its content while the picture viewer is
 * open.
 */
function ProofDialog({ visible, sureClick, cancelClick, goToRobotChat }: UploadDealProofProps) {
  const [tab, setTab] = useState<(typeof TABS)[number]['key']>('proof');
  const [reason, setReason] = useState('');
  const proof = useProofPictures(1);
  const evidence = useProofPictures(MOST_EVIDENCE);
  const hasProof = tab === 'proof';
  const { pictures, isUploading } = hasProof ? proof : evidence;
  const urls = pictures.map(({ url }) => url);
  const isComplete = hasProof ? urls.length > 0 : reason !== '';

  return (
    <Dialog visible={visible} label="交易证明" style={styles.card}>
      <Text role="heading" style={styles.title}>
        交易证明
      </Text>
      <TabStrip
        tabs={TABS}
        value={tab}
        onChange={setTab}
        textStyle={styles.tab}
        selectedTextStyle={styles.chosenTab}
      />
      <TypingScroll
        keyboardShouldPersistTaps="handled"
        style={styles.body}
        contentContainerStyle={styles.content}
      >
        {hasProof ? (
          <GivenProof proof={proof} goToRobotChat={goToRobotChat} />
        ) : (
          <NoProof reason={reason} setReason={setReason} evidence={evidence} goToRobotChat={goToRobotChat} />
        )}
      </TypingScroll>
      <DialogButtons
        cancel="取消"
        sure={hasProof ? '上传交易证明' : '确定'}
        // A picture that is still uploading would be left out.
        sureDisabled={!isComplete || isUploading}
        cancelClick={cancelClick}
        sureClick={() => sureClick(hasProof, reason, urls)}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1 },
  title: {
    paddingVertical: space.md,
    fontSize: fontSize.title,
    fontWeight: '500',
    color: CommonTitleGrayColor,
    textAlign: 'center',
  },
  // In a larger font, the longer label would touch the edge of a narrow dialog.
  tab: { fontSize: fontSize.note },
  chosenTab: { color: ThemeColor },
  body: { flexGrow: 0, flexShrink: 1 },
  content: { gap: space.sm, padding: space.lg },
});
