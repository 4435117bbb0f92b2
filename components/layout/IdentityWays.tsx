import type { LucideIcon } from 'lucide-react-native';
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { LinkRow } from './LinkRow';
import { RuledCard } from './RuledCard';

export interface Way {
  icon: LucideIcon;
  title: string;
  /** The masked phone number or e-mail address that gets the code. */
  value?: string;
  onPress: () => unknown;
}

interface IdentityWaysProps {
  ways: Way[];
  /** Stands in for the list while it is empty. */
  placeholder?: ReactNode;
}

/** Lets users choose how to prove their identity. */
export const IdentityWays = ({ ways, placeholder }: IdentityWaysProps) => (
  <>
    <Text role="heading" style={[CommonStyle.text18BStyle, styles.heading]}>
      请选择身份验证方式
    </Text>
    {ways.length === 0 ? (
      placeholder
    ) : (
      <RuledCard inset={space.md}>
        {ways.map(({ icon: Icon, title, value, onPress }) => (
          <LinkRow
            key={title}
            title={title}
            value={value}
            leading={<Icon size={20} color={ThemeColor} strokeWidth={1.8} />}
            onPress={onPress}
            style={styles.row}
          />
        ))}
      </RuledCard>
    )}
  </>
);

const styles = StyleSheet.create({
  heading: { marginTop: space.lg, marginBottom: space.xs, marginHorizontal: space.lg },
  row: { minHeight: 58 },
});
