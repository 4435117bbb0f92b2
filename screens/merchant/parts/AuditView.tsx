import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import { AuditArt, type AuditResult } from './AuditArt';

interface AuditViewProps {
  result: AuditResult;
  title: string;
  /** Details, such as the reason for a refusal. */
  text?: string;
  /** The buttons, below anything else that there is to say. */
  children: ReactNode;
}

/** The state of an application: it waits, was refused or has passed. */
export function AuditView({ result, title, text, children }: AuditViewProps) {
  return (
    <Card style={styles.card}>
      <AuditArt result={result} />
      <Text role="heading" style={[CommonStyle.text18BStyle, styles.centred]}>
        {title}
      </Text>
      {text ? <Text style={[CommonStyle.text14LightStyle, styles.text]}>{text}</Text> : null}
      <View style={styles.rest}>{children}</View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: space.md,
    paddingHorizontal: space.xl,
    paddingTop: space.xl,
    paddingBottom: space.xl,
  },
  centred: { textAlign: 'center' },
  text: { lineHeight: 22, textAlign: 'center' },
  rest: { alignSelf: 'stretch', gap: space.sm, marginTop: space.md },
});
