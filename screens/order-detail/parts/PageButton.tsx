import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '#/components/controls/Button';
import { space } from '#/core/constants/theme';

/** The wide button under a page's cards. */
export function PageButton({ style, ...button }: ButtonProps) {
  return <Button {...button} style={[styles.button, style]} />;
}

const styles = StyleSheet.create({
  button: { height: 48, marginHorizontal: space.lg, marginTop: space.xl },
});
