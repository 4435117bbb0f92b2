import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '#/components/controls/Touchable';
import { Picture } from '#/components/picture/Picture';
import { CommonStyle } from '#/components/styles/CommonStyle';
import {
  CommonBackGroundColor,
  CommonLightGrayColor,
  CommonPlateGrayColor,
  ThemeColor,
} from '#/core/constants/colors';
import { radius, space } from '#/core/constants/theme';
import { saveNumber } from '#/core/money/format';
import { getImageUrl } from '#/core/text/addresses';
import { StarView } from '#/screens/order-confirm/unused/StarView';

export interface TradeServiceAgent {
  Id: string;
  Name: string;
  /** The picture's URL, without its scheme. */
  Img?: string;
  ServiceStar?: number;
  ServiceFee: number;
  IsBusy?: boolean;
}

interface AgentTileProps {
  agent: TradeServiceAgent;
  isSelect: boolean;
  showStar: boolean;
  onPress: () => void;
}

/** A quarter of a row. */
export function AgentTile({ agent, isSelect, showStar, onPress }: AgentTileProps) {
  const { IsBusy = false } = agent;
  return (
    <View style={styles.slot}>
      <Touchable
        labelledByContent
        role="radio"
        aria-checked={isSelect}
        disabled={IsBusy}
        onPress={onPress}
        style={[styles.tile, isSelect && styles.chosen, IsBusy && styles.busy]}
      >
        <View style={styles.portrait}>
          <Picture uri={getImageUrl(agent.Img)} style={StyleSheet.absoluteFill} />
          {IsBusy && <View style={[StyleSheet.absoluteFill, styles.veil]} />}
        </View>
        <Text numberOfLines={1} style={[CommonStyle.text12DefaultStyle, IsBusy && styles.faded]}>
          {agent.Name}
        </Text>
        {showStar && <StarView num={agent.ServiceStar} isBusy={IsBusy} />}
        <Text style={[CommonStyle.text10SubTitleStyle, styles.fee, IsBusy && styles.faded]}>
          {`服务费¥${saveNumber(agent.ServiceFee, 2)}`}
        </Text>
        {IsBusy && <Text style={[CommonStyle.text9WhiteStyle, styles.badge]}>繁忙</Text>}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  slot: { width: '25%', padding: 5 },
  tile: {
    flexGrow: 1,
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.sm,
    borderWidth: 1,
    borderColor: CommonPlateGrayColor,
    borderRadius: radius.md,
    overflow: 'hidden',
  },
  chosen: { borderColor: ThemeColor },
  busy: { backgroundColor: CommonBackGroundColor },
  portrait: { width: 42, height: 42, borderRadius: radius.pill, overflow: 'hidden' },
  veil: { backgroundColor: 'rgba(200,200,200,0.6)' },
  faded: { opacity: 0.5 },
  fee: { textAlign: 'center' },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: space.xs,
    paddingVertical: 1,
    borderBottomLeftRadius: radius.sm,
    backgroundColor: CommonLightGrayColor,
    overflow: 'hidden',
  },
});
