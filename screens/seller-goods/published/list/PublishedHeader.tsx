import { FilterHeader } from '#/components/header/FilterHeader';
import { useHeaderBack } from '#/components/header/useHeaderBack';
import { CommonWhite } from '#/core/constants/colors';
import { NavigationHelper } from '#/core/navigation/NavigationHelper';
import { endRoadAt, goBack, returnTo } from '#/core/navigation/navigate';
import { useScreenBackKey } from '#/core/navigation/useScreenBackKey';
import { getPublishGoodsType } from '#/core/orders/dealTypeWords';
import { DEAL_TYPE_FILTERS } from './filters';

function openSearch() {
  if (!returnTo('GoodsPublishSearchList')) NavigationHelper.pushNextComponent('GoodsPublishSearchList', '');
}

interface PublishedHeaderProps {
  dealType: string;
  onChoose: (dealType: string) => void;
  /** The screen ends a road, so going back leads to the user's own tab. */
  endsRoad: boolean;
}

export function PublishedHeader({ dealType, onChoose, endsRoad }: PublishedHeaderProps) {
  const goToMine = () => endRoadAt('Mine');
  useHeaderBack(endsRoad ? goToMine : goBack);
  useScreenBackKey(goToMine, endsRoad);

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
