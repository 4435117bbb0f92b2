import { FilterHeader } from '#/components/header/FilterHeader';
import { useHeaderBack } from '#/components/header/useHeaderBack';
import { CommonWhite } from '#/core/constants/colors';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { endFlowAt, goBack, returnTo } from '#/core/navigation/navigate';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';
import { getPublishGoodsType } from '#/core/orders/dealTypeWords';
import { DEAL_TYPE_FILTERS } from './filters';

function openSearch() {
  if (!returnTo('GoodsPublishSearchList')) NavigationHelper.pushNextComponent('GoodsPublishSearchList', '');
}

interface PublishedHeaderProps {
  dealType: string;
  onChoose: (dealType: string) => void;
  /** The screen ends a flow, so going back opens the user's own tab. */
  endsFlow: boolean;
}

export function PublishedHeader({ dealType, onChoose, endsFlow }: PublishedHeaderProps) {
  const goToMine = () => endFlowAt('Mine');
  useHeaderBack(endsFlow ? goToMine : goBack);
  useScreenBackKey(goToMine, endsFlow);

  return (
    <FilterHeader
      title={getPublishGoodsType(dealType)}
      filters={DEAL_TYPE_FILTERS}
      chosen={dealType}
      onChoose={onChoose}
      onSearch={openSearch}
      openBackground={CommonWhite}
    />
  );
}
