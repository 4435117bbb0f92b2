import { Card } from '#/components/layout/Card';
import type { ReceiveOffer } from '#/core/api/goods/offers';
import { checkDecimalInput } from '#/core/money/input';
import { Converter } from '#/screens/order-confirm/offers/Converter';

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
        notes={[`总收货量${offer?.TotalNum ?? 0}${unit}`, `起收${offer?.MinNum ?? 0}${unit}`]}
      />
    </Card>
  );
}
