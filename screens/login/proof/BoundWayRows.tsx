/*
 * Draws one `WayRow` per binding, in the order given, and reports a press as the binding's id and
 * its way.
 */
import Mail from 'lucide-react-native/icons/mail';
import Smartphone from 'lucide-react-native/icons/smartphone';
import { BoundWay } from '#/core/api/login/codes';
import type { AuthTwoWay } from '#/core/api/login/login';
import { WayRow } from '#/screens/login/parts/WayRow';
import { wayOf } from './proof';

const ICONS = { [BoundWay.Phone]: Smartphone, [BoundWay.Email]: Mail };

interface Props {
  ways: AuthTwoWay[];
  titles: Record<BoundWay, string>;
  onChoose: (chosen: { bindId: string; way: BoundWay }) => void;
}

export function BoundWayRows({ ways, titles, onChoose }: Props) {
  return ways.map((row) => {
    // `wayOf` returns either `Phone` or `Email`, whatever the row holds, so `ICONS` and `titles`
    // both have an entry for it.
    const way = wayOf(row);
    return (
      <WayRow
        key={row.BindingId}
        icon={ICONS[way]}
        title={titles[way]}
        onPress={() => onChoose({ bindId: row.BindingId, way })}
      />
    );
  });
}
