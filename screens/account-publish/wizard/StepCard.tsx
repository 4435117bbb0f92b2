import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { RuledCard } from '#/components/layout/RuledCard';

/** A card of rows on a step's page, which sets its cards apart itself. */
export const StepCard = ({ children }: { children: ReactNode }) => (
  <RuledCard style={styles.card}>{children}</RuledCard>
);

const styles = StyleSheet.create({ card: { marginHorizontal: 0, marginTop: 0 } });
