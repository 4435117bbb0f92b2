import { Card } from '#/components/layout/Card';
import { FeeSwitchRow } from '#/screens/order-confirm/ordinary/extras/FeeSwitchRow';

interface GhSwitchViewProps {
  supportGH: boolean;
  ghFee: number | undefined;
  isOn: boolean;
  switchState: (isOn: boolean) => void;
}

/** The switch for the transfer of an account. */
export function GhSwitchView({ supportGH, ghFee, isOn, switchState }: GhSwitchViewProps) {
  if (!supportGH) return null;
  const feeText = ghFee === undefined ? '' : `过户${ghFee}元`;
  return (
    <Card flush>
      <FeeSwitchRow title="是否过户" feeText={feeText} isOn={isOn} onTurn={switchState} />
    </Card>
  );
}
