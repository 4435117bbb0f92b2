import { LinearGradient } from 'expo-linear-gradient';
import Headset from 'lucide-react-native/icons/headset';
import ShoppingBag from 'lucide-react-native/icons/shopping-bag';
import { StyleSheet, Text, View } from 'react-native';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { type ServiceAgentInfo, ServiceType } from '#/core/api/consult/serviceChat';
import { CommonWhite, ThemeColor } from '#/core/constants/colors';
import { space } from '#/core/constants/theme';
import { handleImageUrl } from '#/core/text/addresses';
import { textOf } from '#/core/text/json';

interface RobotChatTopViewProps {
  /** The agent or robot that answers. Empty until that is known. */
  robotInfo: ServiceAgentInfo;
  /** The user waits for a human agent. */
  isWait: boolean;
  /** The chat is about goods. */
  isDetail: boolean;
}

/** Shows which agent or robot answers the user. */
export function RobotChatTopView({ robotInfo, isWait, isDetail }: RobotChatTopViewProps) {
  const Emblem = isDetail ? ShoppingBag : Headset;
  return (
    <LinearGradient
      colors={['#F2600C', ThemeColor, '#FF9D2E']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.band}
    >
      <View aria-hidden style={styles.emblem}>
        <Emblem size={72} color={CommonWhite} strokeWidth={1.2} />
      </View>
      {isWait ? <Text style={CommonStyle.text16WhiteStyle}>排队等待中...</Text> : <Server {...robotInfo} />}
    </LinearGradient>
  );
}

function Server({ Avatar, ServiceType: service, SignImg, NickName, Motto }: ServiceAgentInfo) {
  return (
    <>
      <Picture
        uri={handleImageUrl(textOf(Avatar))}
        fallback={<Headset size={22} color={CommonWhite} />}
        style={styles.avatar}
      />
      {service === ServiceType.Robot ? (
        <Picture
          uri={handleImageUrl(textOf(SignImg))}
          label={textOf(NickName)}
          fit="contain"
          fallback={null}
          style={styles.banner}
        />
      ) : (
        <View style={styles.person}>
          <Text numberOfLines={1} style={CommonStyle.text14WhiteStyle}>
            {textOf(NickName)}
          </Text>
          <Text numberOfLines={1} style={[CommonStyle.text12WhiteStyle, styles.motto]}>
            {textOf(Motto)}
          </Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.lg,
    height: 60,
    paddingHorizontal: space.lg,
    overflow: 'hidden',
  },
  emblem: { position: 'absolute', right: 10, bottom: -14, opacity: 0.16, transform: [{ rotate: '-8deg' }] },
  avatar: { width: 40, height: 40, borderRadius: 20, backgroundColor: 'rgba(255,255,255,0.25)' },
  banner: { flex: 1, height: 60 },
  person: { flex: 1 },
  motto: { marginTop: 6 },
});
