/*
 * Draws a plain message in a bubble and, below a robot's words, the questions it offers as
 * numbered lines with a tip. A press passes the question's text, without its number, to the
 * parent, which decides what to do with it.
 */
import { StyleSheet, Text } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ServiceSender } from '#/core/api/consult/serviceChat';
import { CommonBackGroundColor } from '#/core/constants/colors';
import { Bubble } from './Bubble';
import { BubbleFrame, type BubbleProps } from './BubbleFrame';
import { ChoiceLine } from './ChoiceLine';
import { MessageText } from './MessageText';

interface RobotChatNormalItemViewProps extends BubbleProps {
  /**
   * Used only for messages that aren't the user's own, since those leave the fill out to get the
   * gradient.
   */
  backgroundColor?: string;
  /** Gets the whole text of a question that the robot offers. */
  chooseQuestion: (question: string) => void;
}

/** A plain message, followed by other questions that the robot can answer. */
export function RobotChatNormalItemView({
  message,
  isSender,
  backgroundColor = CommonBackGroundColor,
  chooseQuestion,
}: RobotChatNormalItemViewProps) {
  // Null and undefined hide both the lines and the tip, but an empty object is truthy and still
  // shows the tip. Whole-number keys are listed in ascending order, so 2 comes before 10.
  const related = message.SenderType === ServiceSender.Robot ? message.extra.RelatedQuestion : undefined;

  return (
    <BubbleFrame message={message} isSender={isSender}>
      <Bubble isSender={isSender} fill={isSender ? undefined : backgroundColor}>
        <MessageText content={message.Content} isSender={isSender} />
        {related &&
          Object.entries(related).map(([number, question]) => (
            <ChoiceLine
              key={number}
              number={number}
              text={question}
              choose={() => chooseQuestion(question)}
            />
          ))}
        {related && (
          <Text style={[CommonStyle.text12DefaultStyle, styles.tip]}>点击问题或回复数字查看答案</Text>
        )}
      </Bubble>
    </BubbleFrame>
  );
}

const styles = StyleSheet.create({
  tip: { marginTop: 5 },
});
