import CreditCard from 'lucide-react-native/icons/credit-card';
import Wallet from 'lucide-react-native/icons/wallet';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonBlueColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { dismissKeyboard } from '#/core/platform/keyboard';
import type { CardKind } from './cardForm';

const PICTURES = {
  银行卡: <CreditCard size={24} color={ThemeColor} strokeWidth={1.8} />,
  支付宝: <Wallet size={24} color={CommonBlueColor} strokeWidth={1.8} />,
};

interface KindTilesProps {
  kinds: readonly CardKind[];
  selected: CardKind;
  onSelect(kind: CardKind): void;
}

export function KindTiles({ kinds, selected, onSelect }: KindTilesProps) {
  return (
    <View role="radiogroup" style={styles.tiles}>
      {kinds.map((kind) => (
        <Touchable
          key={kind}
          label={kind}
          role="radio"
          aria-checked={kind === selected}
          onPressIn={dismissKeyboard}
          onPress={() => onSelect(kind)}
          style={[CommonStyle.rowCenterEqualSize, styles.tile, kind === selected && styles.selected]}
        >
          {PICTURES[kind]}
          <Text style={CommonStyle.text15DefaultStyle}>{kind}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', gap: space.md, marginHorizontal: space.md, marginTop: space.md },
  tile: {
    height: 60,
    gap: space.sm,
    borderWidth: 1,
    borderColor: CommonWhite,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
  },
  selected: { borderColor: ThemeColor },
});
