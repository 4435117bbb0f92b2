import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RuledCard } from '#/components/layout/RuledCard';

/** A card of rows in a step. It has no margins, as the step's page spaces its cards. */
export const StepCard = ({ children }: { children: ReactNode }) => (
  <RuledCard style={styles.card}>{children}</RuledCard>
);

const styles = StyleSheet.create({ card: { marginHorizontal: 0, marginTop: 0 } });
