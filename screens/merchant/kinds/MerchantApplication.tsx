import type { LucideIcon } from 'lucide-react-native';
import BadgeCheck from 'lucide-react-native/icons/badge-check';
import Store from 'lucide-react-native/icons/store';
import { StyleSheet, Text, View } from 'react-native';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { RuledCard } from '#/components/layout/RuledCard';
import { LoadState } from '#/components/lists/LoadState';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import type { MerchantKindRow } from '#/core/api/merchant/certificate';
import { ThemeColor } from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { readKind } from './kindRows';
import { RefusalAlert } from './RefusalAlert';
import { useMerchantKinds } from './useMerchantKinds';

/** The kinds of merchant that the user has applied for, and those still open to them. */
export function MerchantApplication() {
  useHeaderMenu();
  const { applied, open, reload, handleItemPress, refusal, closeRefusal } = useMerchantKinds();
  const lists = [applied, open];
  const hasRows = lists.some(({ data }) => data?.length);
  const hasAll = lists.every(({ status }) => status === 'ready');
  const hasFailed = lists.some(({ status }) => status === 'failed');

  return (
    <Page scroll>
      {(hasFailed || !(hasRows || hasAll)) && (
        <LoadState
          status={lists.some(({ status }) => status === 'loading') ? 'loading' : 'failed'}
          onRetry={reload}
        />
      )}
      <KindsCard title="已申请商家" icon={BadgeCheck} rows={applied.data} onPress={handleItemPress} />
      <KindsCard title="可申请商家" icon={Store} rows={open.data} onPress={handleItemPress} />
      <RefusalAlert reason={refusal} onClose={closeRefusal} />
    </Page>
  );
}

interface KindsCardProps {
  title: string;
  icon: LucideIcon;
  rows: MerchantKindRow[] | null | undefined;
  onPress: (row: MerchantKindRow) => void;
}

function KindsCard({ title, icon: Icon, rows, onPress }: KindsCardProps) {
  if (!rows?.length) return null;
  return (
    <RuledCard inset={space.md}>
      <View style={[CommonStyle.viewRow, styles.head]}>
        <Icon aria-hidden size={18} color={ThemeColor} />
        <Text role="heading" style={CommonStyle.text15DefaultBoldStyle}>
          {title}
        </Text>
      </View>
      {rows.map((row, index) => {
        const { kind, word, isOpen } = readKind(row);
        return (
          <LinkRow
            key={kind ?? index}
            title={row.Name ?? ''}
            titleLines={1}
            value={word}
            valueStyle={isOpen && styles.open}
            leading={<Picture uri={smallRendition(row.Icon)} style={styles.icon} />}
            onPress={() => onPress(row)}
          />
        );
      })}
    </RuledCard>
  );
}

const styles = StyleSheet.create({
  head: { gap: 6, minHeight: 46, paddingHorizontal: space.md },
  open: { color: ThemeColor },
  icon: { width: 26, height: 26, borderRadius: radius.sm },
});
