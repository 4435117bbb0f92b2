import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { space } from '#/core/constants/theme';
import { usePxToDp } from '#/core/hooks/usePxToDp';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { reselect } from '#/core/publish/goToPublish';
import { DealTypeBand } from './DealTypeBand';
import { PublishGameInfoCard } from './PublishGameInfoCard';

/** How much of the picture shows above the card, in design units. */
const PICTURE_HEIGHT = 144;

interface PublishTopViewProps {
  /** The last place on the route from the game, usually a server. */
  lastId: string;
  /** The child type where there is one. */
  goodsTypeId: string;
  dealType: number;
  /** HTML. */
  prompt?: string;
  /** Whether goods that exist are being edited. */
  isEdit?: boolean;
}

/** The head of a publish form: what is sold, and how. It lies under the screen's transparent header. */
export function PublishTopView({ dealType, ...card }: PublishTopViewProps) {
  const pxToDp = usePxToDp();
  const cardTop = useSafeAreaInsets().top + pxToDp(PICTURE_HEIGHT);
  return (
    <View>
      <DealTypeBand dealType={dealType} cardTop={cardTop} />
      <PublishGameInfoCard
        {...card}
        style={[styles.card, { marginTop: cardTop }]}
        tapReselect={reselect}
        onTapLink={(url) => NavigationHelper.pushToWebView('', url)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.md },
});
