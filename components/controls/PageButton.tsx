import { StyleSheet } from 'react-native';
import { space } from '#/core/constants/theme';
import { Button, type ButtonProps } from './Button';

/** The wide button under a page's cards, as wide as they are. */
export function PageButton({ style, ...button }: ButtonProps) {
  return <Button submits {...button} style={[styles.button, style]} />;
}

const styles = StyleSheet.create({
  button: { height: 48, marginHorizontal: space.md, marginTop: space.xl },
});
