import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { CloseButton } from '#/components/controls/CloseButton';
import { Touchable } from '#/components/controls/Touchable';
import { Dialog } from '#/components/dialogs/Dialog';
import { TextField } from '#/components/inputs/TextField';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { Grade } from '#/core/api/consult/serviceDialog';
import { CommonPlateGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';
import { useThrottledPress } from '#/core/hooks/useThrottledPress';
import { Face } from './Face';
import { GRADES } from './grades';

const TITLE = '请对本次服务进行评价';
const PRESS_GAP_MS = 2000;

interface RobotChatEvaluationViewProps {
  visible: boolean;
  close: () => void;
  /** Resolves to true if the rating was accepted. */
  submit: (grade: Grade, comment: string) => Promise<boolean>;
}

/** Asks for a grade and a comment. Closing keeps both; sending clears the comment. */
export function RobotChatEvaluationView({ visible, close, submit }: RobotChatEvaluationViewProps) {
  const { width } = useWindowDimensions();
  const [chosen, setChosen] = useState(Grade.Good);
  const [comment, setComment] = useState('');
  const leave = useThrottledPress(close, PRESS_GAP_MS);
  const send = useThrottledPress(async () => {
    if (await submit(chosen, comment)) setComment((now) => (now === comment ? '' : now));
  }, PRESS_GAP_MS);

  return (
    <Dialog
      visible={visible}
      label={TITLE}
      motion="fade"
      onClose={close}
      style={[styles.card, { width: width - 60 }]}
    >
      <Text role="heading" style={[CommonStyle.text13LightGraryStyle, styles.title]}>
        {TITLE}
      </Text>
      <View role="radiogroup" aria-label="评价" style={styles.grades}>
        {GRADES.map(({ value, label, color, mood }) => (
          <Touchable
            key={value}
            label={label}
            role="radio"
            aria-checked={value === chosen}
            feedback="none"
            onPress={() => setChosen(value)}
            style={[styles.grade, value === chosen && styles.chosen]}
          >
            <Face mood={mood} color={color} />
            <Text style={[CommonStyle.text14DefaultStyle, value === chosen && { color: ThemeColor }]}>
              {label}
            </Text>
          </Touchable>
        ))}
      </View>
      <TextField
        label="评价内容"
        placeholder="请填写评价内容（选填）"
        multiline
        value={comment}
        onChangeText={setComment}
        style={styles.comment}
      />
      <Button label="提交" variant="solid" onPress={send} style={styles.submit} />
      <CloseButton onPress={leave} style={styles.close} />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: space.lg, paddingVertical: 20 },
  title: { textAlign: 'center' },
  grades: { flexDirection: 'row', justifyContent: 'center', gap: 10, marginTop: 10 },
  grade: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: 9,
    width: 60,
    height: 70,
    borderWidth: 0.5,
    borderColor: CommonWhite,
    borderRadius: radius.sm,
  },
  chosen: { borderColor: 'rgba(240,240,240,1)', backgroundColor: 'rgba(250,250,250,1)' },
  comment: {
    height: 80,
    marginTop: 11,
    padding: 5,
    borderWidth: 1,
    borderColor: CommonPlateGrayColor,
    borderRadius: radius.sm,
    fontSize: fontSize.note,
  },
  submit: { marginTop: 15, borderRadius: radius.sm },
  close: { position: 'absolute', top: 4, right: 4 },
});
