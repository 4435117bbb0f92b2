import { Card } from '#/components/layout/Card';
import type { ReceiveOffer } from '#/core/api/goods/offers';
import { checkDecimalInput } from '#/core/money/input';
import { Converter, UNKNOWN } from '#/screens/order-confirm/offers/Converter';

interface CountCardProps {
  offer: ReceiveOffer | undefined;
  count: string;
  /** With two decimals; none is shown without it. */
  proceeds: string | undefined;
  onCount: (count: string) => void;
  onLeave: () => void;
}

export function CountCard({ offer, count, proceeds, onCount, onLeave }: CountCardProps) {
  const unit = offer?.NumUnit ?? '';
  const stated = (units: number | undefined) => (offer ? `${units ?? 0}${unit}` : UNKNOWN);
  return (
    <Card flush>
      <Converter
        label="出货数量"
        text={count}
        unit={unit}
        keyboardType="number-pad"
        onChangeText={(text) => onCount(checkDecimalInput(text, 0))}
        onLeave={onLeave}
        resultLabel="获得金额"
        result={proceeds === undefined ? '' : `${proceeds}元`}
        notes={[`总收货量${stated(offer?.TotalNum)}`, `起收${stated(offer?.MinNum)}`]}
      />
    </Card>
  );
}
