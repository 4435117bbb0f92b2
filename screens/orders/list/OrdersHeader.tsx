import { FilterHeader } from '#/components/header/FilterHeader';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { returnTo } from '#/core/navigation/navigate';
import { getGoodsType } from '#/core/orders/dealTypeWords';
import { ALL, type Side } from './sides';

const DEAL_TYPE_FILTERS = [
  { name: '全部', id: ALL },
  { name: '客服代发', id: '1' },
  { name: '卖家发货', id: '2' },
  { name: '账号', id: '3' },
  { name: '商城', id: '4' },
  { name: '点券商城', id: '10' },
  { name: '收货', id: '5' },
  { name: '首充', id: '6' },
  { name: '续充', id: '7' },
  { name: '代充', id: '8' },
];

interface OrdersHeaderProps {
  side: Side;
  dealType: string;
  onChoose: (dealType: string) => void;
  openBackground?: string;
}

export function OrdersHeader({ side, dealType, ...header }: OrdersHeaderProps) {
  function openSearch() {
    if (!returnTo(side.searchRoute)) NavigationHelper.pushNextComponent(side.searchRoute, '');
  }

  return (
    <FilterHeader
      {...header}
      title={dealType === ALL ? side.title : getGoodsType(dealType)}
      filters={DEAL_TYPE_FILTERS}
      chosen={dealType}
      onSearch={openSearch}
    />
  );
}
