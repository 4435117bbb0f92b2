import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { priceFont, radius, shadow, space, themeTint } from '#/core/constants/theme';
import { BankLogo } from './BankLogo';

interface CardFaceProps {
  logo: string | undefined;
  name: string | undefined;
  /** A line under the name. */
  kind?: string;
  number: string;
  isDefault: boolean;
  onPress(): void;
}

/** A row of a card list, drawn as the card itself. */
export function CardFace({ logo, name, kind, number, isDefault, onPress }: CardFaceProps) {
  return (
    <Touchable labelledByContent onPress={onPress} style={styles.card}>
      <View style={[CommonStyle.viewRow, styles.head]}>
        <BankLogo uri={logo} size={36} />
        <View style={styles.names}>
          <Text style={CommonStyle.text16BStyle}>{name}</Text>
          {kind ? <Text style={CommonStyle.text12LightStyle}>{kind}</Text> : null}
        </View>
        {isDefault && <Text style={[CommonStyle.text11ThemeStyle, styles.badge]}>默认</Text>}
      </View>
      <Text style={[priceFont, styles.number]}>{number}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.md,
    marginTop: space.md,
    padding: space.lg,
    gap: space.lg,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
    boxShadow: shadow.card,
  },
  head: { gap: space.md },
  names: { flex: 1, gap: space.xxs },
  badge: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.sm,
    paddingVertical: space.xxs,
    borderRadius: radius.sm,
    backgroundColor: themeTint,
    overflow: 'hidden',
  },
  number: { fontSize: 20, letterSpacing: 1.5, color: CommonTitleGrayColor, textAlign: 'center' },
});
