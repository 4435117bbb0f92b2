import { StyleSheet, Text } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { choiceText } from '#/screens/service/bubbles/ChoiceLine';

/** Offers a human agent after an unhelpful answer. */
export function RobotTurnArtificalView({ turnArtifical }: { turnArtifical: () => void }) {
  return (
    <Touchable label="转人工" onPress={turnArtifical} style={styles.link}>
      <Text style={choiceText}>转人工</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  link: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    height: 44,
    paddingHorizontal: 24,
  },
});
