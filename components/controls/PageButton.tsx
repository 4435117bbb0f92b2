import { StyleSheet, Text } from 'react-native';
import { CommonLightGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { Button, type ButtonProps } from './Button';

interface PageButtonProps extends ButtonProps {
  /** A sentence that says what is still missing in the form. While set, it shows below the disabled button. */
  lacks?: string;
}

/** The wide button under a page's cards, as wide as they are. */
export function PageButton({ lacks, disabled, style, ...button }: PageButtonProps) {
  return (
    <>
      <Button submits {...button} disabled={disabled || lacks !== undefined} style={[styles.button, style]} />
      {lacks !== undefined && <Text style={styles.lacks}>{lacks}</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  button: { height: 48, marginHorizontal: space.md, marginTop: space.xl },
  lacks: {
    marginTop: space.sm,
    marginHorizontal: space.md,
    fontSize: fontSize.caption,
    color: CommonLightGrayColor,
    textAlign: 'center',
  },
});
