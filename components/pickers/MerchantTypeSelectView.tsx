import { CascadeRoutePicker } from './cascade/CascadeRoutePicker';
import { type PickerConfig, WHOLE_CATALOGUE } from './cascade/config';
import { openedCoinTypes } from './cascade/sources';
import type { PickerHost } from './cascade/useCascade';

const CATEGORY: Omit<PickerConfig, 'title'> = {
  ...WHOLE_CATALOGUE,
  levelGroups: ['goodsType', 'upperRoute', 'lastRoute'],
  goodsTypes: openedCoinTypes,
  hidesItself: true,
  ignoresMask: true,
  throttlesOptions: true,
  guardsLevelTaps: true,
  clearsSearchOnEveryTap: true,
  hasClearButton: true,
  pausesKeyboardManager: true,
};

interface MerchantTypeSelectViewProps extends PickerHost {
  title: string;
  /** The ids of the games that the merchant has opened. */
  openGame?: readonly (string | number)[];
  /** `lastId` is the chosen server, or the game if it has no servers. */
  sureClick?: (goodsTypeId: string, lastId: string) => void;
}

/** Chooses a business category of a merchant: an opened game, a coin type and a server route. */
export function MerchantTypeSelectView({ title, openGame, sureClick, ...host }: MerchantTypeSelectViewProps) {
  return (
    <CascadeRoutePicker
      {...host}
      config={{ ...CATEGORY, title, openGame: openGame ?? [] }}
      onConfirm={({ goodsTypeId, lastQFId }) => sureClick?.(goodsTypeId, lastQFId)}
    />
  );
}
