import { View } from 'react-native';
import { Card } from '#/components/layout/Card';
import { keepFieldFocus } from '#/core/platform/keyboard';
import { FeeSwitchRow } from '#/screens/order-confirm/ordinary/extras/FeeSwitchRow';

interface CustomerDsSwitchViewProps {
  isCollect: boolean;
  /** With two decimals. */
  collBehalfFeeRef: string;
  switchStateRef: boolean;
  switchState: (isOn: boolean) => void;
}

/** The switch for collection on behalf. */
export function CustomerDsSwitchView({
  isCollect,
  collBehalfFeeRef,
  switchStateRef,
  switchState,
}: CustomerDsSwitchViewProps) {
  if (!isCollect) return null;
  return (
    <Card flush>
      {/* Keep the focus in the count field. A blur would turn the switch off, and the same press on again. */}
      <View {...keepFieldFocus}>
        <FeeSwitchRow
          title="客服代收"
          feeText={`服务费${collBehalfFeeRef}元`}
          isOn={switchStateRef}
          onTurn={switchState}
        />
      </View>
    </Card>
  );
}
