import type { LucideIcon } from 'lucide-react-native';
import BadgeJapaneseYen from 'lucide-react-native/icons/badge-japanese-yen';
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import ClipboardList from 'lucide-react-native/icons/clipboard-list';
import CreditCard from 'lucide-react-native/icons/credit-card';
import Package from 'lucide-react-native/icons/package';
import type { ReactNode } from 'react';
import { Button } from '#/components/controls/Button';
import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { LinkRow } from '#/components/layout/LinkRow';
import type { OrdersSummary } from '#/core/api/order/summary';
import { ThemeColor } from '#/core/constants/colors';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { runSellGate } from '#/core/navigation/gates';
import { navigateTo } from '#/core/navigation/navigate';
import { Cell, CellGrid, Section } from './Section';
import { sellerRow } from './sellerRow';
import type { OpenShortcut, ShortcutName } from './shortcuts';

type OrderCell = [label: string, icon: LucideIcon, shortcut: ShortcutName, count?: number];

function OrderCells({ cells, onOpen }: { cells: OrderCell[]; onOpen: OpenShortcut }) {
  return (
    <CellGrid>
      {cells.map(([label, Icon, shortcut, count]) => (
        <Cell
          key={label}
          label={label}
          count={count}
          icon={<Icon size={28} color={ThemeColor} fill="#FFEEDF" strokeWidth={1.6} />}
          onPress={() => onOpen(shortcut)}
        />
      ))}
    </CellGrid>
  );
}

export function BuyerSection({ counts, onOpen }: { counts: OrdersSummary['Buyer']; onOpen: OpenShortcut }) {
  const cells: OrderCell[] = [
    ['待支付', CreditCard, 'boughtUnpaid', counts?.WaitingForPay],
    ['已支付', BadgeJapaneseYen, 'boughtPaid', counts?.Payed],
    ['已发货', Package, 'boughtShipped', counts?.Delivered],
    ['全部订单', ClipboardList, 'bought'],
  ];

  return (
    <Section
      title="我是买家"
      pill={<Button label="我要买" variant="soft" size="small" onPress={() => navigateTo('Buy')} />}
    >
      <OrderCells cells={cells} onOpen={onOpen} />
    </Section>
  );
}

interface SellerSectionProps {
  counts: OrdersSummary['Seller'];
  /** How many goods are on sale. Missing until loaded. */
  sellerSoldNum: number | undefined;
  onOpen: OpenShortcut;
  children: ReactNode;
}

export function SellerSection({ counts, sellerSoldNum, onOpen, children }: SellerSectionProps) {
  const { showFreeze } = usePublishGate();
  const sell = useSubmitLock((isStillThere) => runSellGate(showFreeze, { isStillThere }));
  const cells: OrderCell[] = [
    ['已支付', BadgeJapaneseYen, 'soldPaid', counts?.Payed],
    ['已发货', Package, 'soldShipped', counts?.Delivered],
    ['有求降价', BadgePercent, 'bids', counts?.ReducedPrice],
    ['全部订单', ClipboardList, 'sold'],
  ];

  return (
    <Section title="我是卖家" pill={<Button label="我要卖" variant="soft" size="small" onPress={sell} />}>
      <OrderCells cells={cells} onOpen={onOpen} />
      <LinkRow
        title="我发布的商品"
        value={sellerSoldNum === undefined ? undefined : `当前有${sellerSoldNum}件商品在架`}
        onPress={() => onOpen('published')}
        valueStyle={sellerRow.note}
        style={sellerRow.row}
      />
      {children}
    </Section>
  );
}
