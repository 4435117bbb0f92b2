import { StyleSheet, Text } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { Grade } from '#/core/api/consult/serviceDialog';
import { GRADES } from './grades';

/** A row of the chat that recalls how the user has rated the service. */
export function RobotChatEvaluationedView({ message }: { message: { Content: Grade } }) {
  const grade = GRADES.find(({ value }) => value === message.Content);
  return (
    <Text style={[CommonStyle.text14SubTitleStyle, styles.row]}>
      您已评价：{grade && <Text style={{ color: grade.color }}>{grade.label}</Text>}
    </Text>
  );
}

const styles = StyleSheet.create({
  row: { height: 44, lineHeight: 44, textAlign: 'center' },
});
