import type { LucideIcon } from 'lucide-react-native';
import Bell from 'lucide-react-native/icons/bell';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Flame from 'lucide-react-native/icons/flame';
import { Text, View } from 'react-native';
import { GradientIcon } from '#/components/art/GradientIcon';
import { RowSeparator, rowStyles } from '#/components/chat/ConversationRow';
import { Touchable } from '#/components/controls/Touchable';
import { CommonCCCCCC } from '#/core/constants/colors';
import { mobileSiteUrl } from '#/core/constants/settings';
import { primaryGradient } from '#/core/constants/theme';
import { CommonURLHandler } from '#/core/links/CommonURLHandler';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';

interface FixedRowProps {
  title: string;
  note: string | undefined;
  icon: LucideIcon;
  colors: readonly [string, string];
  onPress: () => void;
}

function FixedRow({ title, note, onPress, ...art }: FixedRowProps) {
  return (
    <>
      <Touchable label={title} feedback="highlight" onPress={onPress} style={rowStyles.row}>
        <GradientIcon {...art} style={rowStyles.picture} />
        <View style={rowStyles.lines}>
          <Text style={rowStyles.title}>{title}</Text>
          {Boolean(note) && (
            <Text numberOfLines={1} style={rowStyles.note}>
              {note}
            </Text>
          )}
        </View>
        <ChevronRight size={18} color={CommonCCCCCC} />
      </Touchable>
      <RowSeparator />
    </>
  );
}

/** The two rows above the conversations, each with its newest entry. */
export function FixedRows({ siteMessage, activity }: { siteMessage?: string; activity?: string }) {
  return (
    <>
      <FixedRow
        title="系统消息"
        note={siteMessage}
        icon={Bell}
        colors={primaryGradient}
        onPress={() => NavigationHelper.pushNextComponent('SystemMessage', '系统消息')}
      />
      <FixedRow
        title="热门活动"
        note={activity}
        icon={Flame}
        colors={['#FF8A6B', '#FF3636']}
        onPress={() => CommonURLHandler.openURL(`${mobileSiteUrl}/#/popular_act`)}
      />
    </>
  );
}
