import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { MessageFrame } from '#/components/chat/MessageFrame';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { BusinessTypeOption } from '#/core/api/consult/serviceDialog';
import { CommonBackGroundColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { textOf } from '#/core/text/json';
import { ChoiceLine } from '#/screens/service/bubbles/ChoiceLine';

interface RobotChooseQuestionTypeViewProps {
  item?: { SenderName?: string; CreateTime?: string };
  datas: readonly BusinessTypeOption[];
  backgroundColor?: string;
  selectClick: (id: BusinessTypeOption['Id']) => void;
}

/** The problem types, each of which has its own agents. */
export function RobotChooseQuestionTypeView({
  item: { SenderName = '', CreateTime = '' } = {},
  datas,
  backgroundColor = CommonBackGroundColor,
  selectClick,
}: RobotChooseQuestionTypeViewProps) {
  const { width } = useWindowDimensions();
  return (
    <MessageFrame isOwn={false} name={SenderName} time={CreateTime}>
      <View style={[styles.box, { maxWidth: width - 100, backgroundColor }]}>
        <Text style={CommonStyle.text14DefaultStyle}>您好，需要您选择问题类型哦~</Text>
        {datas.map(({ Id, BusinessName }, index) => (
          <ChoiceLine
            key={index}
            number={String(index + 1)}
            text={textOf(BusinessName)}
            choose={() => selectClick(Id)}
          />
        ))}
      </View>
    </MessageFrame>
  );
}

const styles = StyleSheet.create({
  box: { marginTop: 6, paddingVertical: 10, paddingHorizontal: space.lg, borderRadius: radius.sm },
});
