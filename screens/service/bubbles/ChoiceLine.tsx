import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { fontSize } from '#/core/constants/theme';

/** The text style of everything that the user can press to answer the robot. */
export const choiceText = { fontSize: fontSize.note, color: 'rgba(33,99,170,1)' };

/** One of several numbered choices inside a bubble. */
export function ChoiceLine({ number, text, choose }: { number: string; text: string; choose: () => void }) {
  return (
    <Touchable labelledByContent hitSlop={{ left: 10, right: 10 }} onPress={choose} style={styles.line}>
      <Text style={choiceText}>{`${number}.${text}`}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({ line: { marginTop: 5 } });
