import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { Checkbox } from '#/components/controls/Checkbox';
import { Dialog } from '#/components/dialogs/Dialog';
import { DialogButtons } from '#/components/dialogs/DialogButtons';
import { rowStyles } from '#/components/form/rows/rowStyles';
import { useShowing } from '#/components/form/sheets/useShowing';
import type { SellerPreventionQuestion } from '#/core/api/goods/preventionTips';
import { CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';

const TITLE = '请回答以下问题后继续发布';

interface PublishQuestionProps {
  question: SellerPreventionQuestion;
  visible: boolean;
  sureClick?: (right: boolean) => void;
  cancelClick?: () => void;
}

/** The question about fraud that a seller answers before goods are submitted. */
export function PublishQuestion(props: PublishQuestionProps) {
  const { visible, key, hide } = useShowing(props.visible);
  return (
    <Dialog visible={visible} label={TITLE} motion="fade">
      <Text role="heading" style={styles.title}>
        {TITLE}
      </Text>
      <Answering key={key} {...props} hide={hide} />
    </Dialog>
  );
}

function Answering({ question, sureClick, cancelClick, hide }: PublishQuestionProps & { hide: () => void }) {
  const [pick, setPick] = useState<{ text: string; isRight: boolean }>();
  const options = question.Remark ? question.Remark.split('\n') : [];

  return (
    <>
      <ScrollView bounces={false} contentContainerStyle={styles.list}>
        <Text style={rowStyles.description}>{question.ForeignKey}</Text>
        {options.map((text, index) => (
          <Checkbox
            key={index}
            label={text}
            role="radio"
            size={16}
            checked={text === pick?.text}
            onChange={() => setPick({ text, isRight: index === Number(question.Value) - 1 })}
            style={styles.option}
          >
            <Text style={[rowStyles.text, styles.optionText]}>{text}</Text>
          </Checkbox>
        ))}
      </ScrollView>
      <DialogButtons
        cancel="取消"
        cancelClick={() => {
          hide();
          cancelClick?.();
        }}
        sureDisabled={!pick}
        sureClick={() => {
          hide();
          sureClick?.(pick?.isRight ?? false);
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  title: {
    marginTop: space.xl,
    marginHorizontal: space.md,
    fontSize: fontSize.title,
    fontWeight: 'bold',
    color: CommonTitleGrayColor,
    textAlign: 'center',
  },
  list: { gap: space.md, paddingHorizontal: space.xl, paddingTop: space.md, paddingBottom: space.xl },
  option: { alignItems: 'flex-start', gap: space.sm },
  // Aligns the radio button with the first line.
  optionText: { flex: 1, marginTop: -2, lineHeight: 20 },
});
