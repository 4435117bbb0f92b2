import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { MessageFrame } from '#/components/chat/MessageFrame';
import { OrderChatMessageBigImage } from '#/components/chat/OrderChatMessageBigImage';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import {
  CommonBackGroundColor,
  CommonLightGrayColor,
  CommonPlateGrayColor,
  CommonWhite,
} from '#/core/constants/colors';
import { radius } from '#/core/constants/theme';
import { choiceText } from '#/screens/service/bubbles/ChoiceLine';
import { Link } from '#/screens/service/bubbles/Link';
import type { MessageItem } from '#/screens/service/client/items';
import { answerParts } from './answerParts';

interface RobotQuestionResolveViewProps {
  message: MessageItem;
  backgroundColor?: string;
  /** Called with whether the answer has helped. */
  chooseClick: (isResolved: boolean) => void;
}

/** An answer of the robot that asks whether it has helped. */
export function RobotQuestionResolveView({
  message,
  backgroundColor = CommonBackGroundColor,
  chooseClick,
}: RobotQuestionResolveViewProps) {
  const { width } = useWindowDimensions();
  const { Content, SenderName = '', CreateTime } = message;

  return (
    <MessageFrame isOwn={false} name={SenderName} time={CreateTime}>
      <View style={[styles.bubble, { maxWidth: width - 100, backgroundColor }]}>
        <View style={styles.answer}>
          {answerParts(Content).map((part, index) =>
            part.kind === 'picture' ? (
              <OrderChatMessageBigImage key={index} content={part.address} />
            ) : (
              <Text key={index} selectable style={[CommonStyle.text12DefaultStyle, styles.words]}>
                {part.tokens.map(({ kind, text }, place) =>
                  kind === 'address' ? <Link key={place} address={text} /> : text,
                )}
              </Text>
            ),
          )}
        </View>
        <Feedback choose={chooseClick} />
      </View>
    </MessageFrame>
  );
}

function Feedback({ choose }: { choose: (isResolved: boolean) => void }) {
  const [isGiven, setGiven] = useState(false);
  if (isGiven) {
    return (
      <View style={styles.feedback}>
        <Text style={[choiceText, styles.given]}>已反馈</Text>
      </View>
    );
  }

  const give = (isResolved: boolean) => () => {
    setGiven(true);
    choose(isResolved);
  };
  return (
    <View style={styles.feedback}>
      <Touchable label="解决" onPress={give(true)} style={styles.button}>
        <Text style={choiceText}>解决</Text>
      </Touchable>
      <Touchable label="未解决" onPress={give(false)} style={styles.button}>
        <Text style={choiceText}>未解决</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    // Room for the two buttons under a short answer.
    minWidth: 180,
    marginTop: 4,
    paddingTop: 15,
    borderBottomLeftRadius: radius.lg,
    borderBottomRightRadius: radius.lg,
    boxShadow: `0 1px 0 ${CommonPlateGrayColor}`,
  },
  answer: { alignItems: 'flex-start', gap: 10, marginHorizontal: 15 },
  words: { lineHeight: 18 },
  feedback: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    marginTop: 16,
    borderTopWidth: 0.5,
    borderTopColor: CommonWhite,
  },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center', height: '100%' },
  given: { color: CommonLightGrayColor },
});
