import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Button } from '#/components/controls/Button';
import { PublishPromptView } from '#/components/form/prompts/PublishPromptView';
import { smallRendition } from '#/components/picture/address';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { CommonTitleGrayColor, CommonWhite } from '#/core/constants/colors';
import { fontSize, radius, shadow, space } from '#/core/constants/theme';
import { useGoodsPlace } from '#/core/publish/useGoodsPlace';

const TUCK = 10;

interface PublishGameInfoCardProps {
  lastId: string;
  goodsTypeId: string;
  prompt?: string;
  isEdit?: boolean;
  style?: StyleProp<ViewStyle>;
  tapReselect: () => void;
  onTapLink: (url: string) => void;
}

/** Shows the game, the server and the goods type, with the publishing advice folded under the card. */
export function PublishGameInfoCard(props: PublishGameInfoCardProps) {
  const { lastId, goodsTypeId, prompt, isEdit, style, tapReselect, onTapLink } = props;
  const { icon, game, servers, types } = useGoodsPlace(lastId, goodsTypeId);

  return (
    <View style={style}>
      <View style={styles.card}>
        <Picture uri={smallRendition(icon)} style={styles.icon} />
        <View style={styles.names}>
          <Text numberOfLines={1} style={styles.game}>
            {game}
          </Text>
          <Text numberOfLines={2} style={CommonStyle.text12LightStyle}>
            {[...servers, ...types].join(' / ')}
          </Text>
        </View>
        {!isEdit && <Button label="重选" variant="outline" size="small" onPress={tapReselect} />}
      </View>
      <PublishPromptView prompt={prompt} foldedLines={2} onTapLink={onTapLink} style={styles.prompt} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: CommonWhite,
    boxShadow: shadow.card,
  },
  icon: { width: 44, height: 44, borderRadius: radius.md },
  names: { flex: 1, gap: space.xs },
  game: { fontSize: fontSize.body, fontWeight: '500', color: CommonTitleGrayColor },
  prompt: { marginTop: -TUCK, paddingTop: TUCK + space.sm },
});
