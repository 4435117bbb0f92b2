import { type ComponentType, useState } from 'react';
import type { OfferPickerProps } from '#/components/pickers/offerPickers';
import type { LoadStatus } from '#/core/hooks/useLoad';
import type { Fact } from '#/screens/merchant-malls/parts/FactRow';
import { OfferPage } from './OfferPage';
import type { OfferForm } from './useOfferForm';
import type { PickedGoods } from './usePickedGoods';

interface AddPageProps<Game> {
  form: OfferForm;
  showsTerms: boolean;
  /** The games that may be picked. */
  games: { status: LoadStatus; data?: readonly Game[]; reload: () => unknown };
  Picker: ComponentType<OfferPickerProps<Game>>;
  goods: PickedGoods | undefined;
  onPick: (goods: PickedGoods) => void;
  /** Further rows about the goods, in which the merchant may have to choose something. */
  moreFacts?: Fact[];
}

/** The form of a new offer. It begins with the choice of the goods. */
export function AddPage<Game>({
  form,
  showsTerms,
  games,
  Picker,
  goods,
  onPick,
  moreFacts = [],
}: AddPageProps<Game>) {
  const [isPicking, setPicking] = useState(false);
  // Opens the picker only after loading, as it does not refresh its games.
  const isWaiting = isPicking && games.status === 'loading';

  function openPicker() {
    if (games.status === 'failed') games.reload();
    setPicking(true);
  }

  const facts = [
    { title: '游戏区服', value: goods?.route.slice(0, -1), isBusy: isWaiting, onPress: openPicker },
    { title: '商品类型', value: goods?.goodsTypeName },
    ...moreFacts,
  ];
  return (
    <OfferPage form={form} facts={facts} showsTerms={showsTerms} submitLabel="确定添加">
      <Picker
        visible={isPicking && !isWaiting}
        openGame={games.data}
        cancelClick={() => setPicking(false)}
        sureClick={(gameId, goodsTypeId, childTypeId, lastId, route, goodsTypeName) => {
          setPicking(false);
          onPick({ gameId, goodsTypeId, childTypeId, lastId, route, goodsTypeName });
        }}
      />
    </OfferPage>
  );
}
