import { useNavigation } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonF7F8FC } from '#/core/constants/colors';
import { radius, space, themeTint } from '#/core/constants/theme';

const PENDING = { backdrop: '#FFE2C7', disc: themeTint };
const SUCCEEDED = { backdrop: '#CDF2E0', disc: '#E8F9F1' };

interface ResultCardProps {
  isSuccess?: boolean;
  /** An icon or a spinner. */
  sign: ReactNode;
  children: ReactNode;
}

/** The head of every page that tells how a payment went. */
export function ResultCard({ isSuccess, sign, children }: ResultCardProps) {
  const navigation = useNavigation();
  const { backdrop, disc } = isSuccess ? SUCCEEDED : PENDING;
  // Colour the header like the top of the page, so that no edge shows between them.
  useLayoutEffect(
    () => navigation.setOptions({ headerStyle: { backgroundColor: backdrop } }),
    [navigation, backdrop],
  );

  return (
    <>
      <LinearGradient colors={[backdrop, CommonF7F8FC]} style={styles.backdrop} />
      <Card style={styles.card}>
        <View style={[CommonStyle.viewColumn, styles.disc, { backgroundColor: disc }]}>{sign}</View>
        {children}
      </Card>
    </>
  );
}

const styles = StyleSheet.create({
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: 220 },
  card: {
    alignItems: 'center',
    gap: space.sm,
    marginTop: space.xxl,
    paddingHorizontal: space.sm,
    paddingVertical: 40,
  },
  disc: { width: 80, height: 80, marginBottom: space.sm, borderRadius: radius.pill },
});
