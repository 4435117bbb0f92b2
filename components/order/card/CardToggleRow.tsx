import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { CommonBoderGrayColor, CommonTitleGrayColor, CommonWhite, ThemeColor } from '#/core/constants/colors';
import { fontSize, radius, space } from '#/core/constants/theme';

/** Whether the seller's cards show the role name and the game account. */
export interface CardToggles {
  rouleShow: boolean;
  accountShow: boolean;
}

export const BOTH_OFF: CardToggles = { rouleShow: false, accountShow: false };

const CHIPS = [
  ['rouleShow', '查看角色名称'],
  ['accountShow', '查看游戏账号'],
] as const;

export function CardToggleRow({
  value,
  onChange,
}: {
  value: CardToggles;
  onChange: (value: CardToggles) => void;
}) {
  return (
    <View style={styles.row}>
      {CHIPS.map(([name, label]) => (
        <Touchable
          key={name}
          label={label}
          role="checkbox"
          aria-checked={value[name]}
          onPress={() => onChange({ ...value, [name]: !value[name] })}
          style={[styles.chip, value[name] && styles.chipOn]}
        >
          <Text style={[styles.text, value[name] && styles.textOn]}>{label}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', height: 42, gap: 10, paddingHorizontal: 10 },
  chip: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: space.md,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: CommonBoderGrayColor,
    borderRadius: radius.pill,
    backgroundColor: CommonWhite,
  },
  chipOn: { borderColor: ThemeColor },
  text: { fontSize: fontSize.caption, color: CommonTitleGrayColor },
  textOn: { color: ThemeColor },
});
