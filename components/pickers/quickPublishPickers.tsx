/*
 * Sets up the shared cascade picker for the two steps of a quick-publish preset: its server route
 * and its goods type. Each component passes the host's properties on, adds a fixed configuration
 * and hands only the parts it needs of the confirmed choice to the callback.
 */
import { CascadeRoutePicker } from './cascade/CascadeRoutePicker';
import { type PickerConfig, WHOLE_CATALOGUE } from './cascade/config';
import type { PickerHost } from './cascade/useCascade';

/**
 * Throttling makes the picker ignore a second option pressed too soon after the first.
 */
const ROUTE: PickerConfig = {
  ...WHOLE_CATALOGUE,
  title: '请选择游戏区服',
  levelGroups: ['upperRoute', 'lastRoute'],
  throttlesOptions: true,
};

interface RouteProps extends PickerHost {
  sureClick?: (gameId: string, lastQFId: string, quFuName: string) => void;
}

/** Chooses the game and the server route of a quick-publish preset. */
export function AddQuickPublishQFSelectView({ sureClick, ...host }: RouteProps) {
  return (
    <CascadeRoutePicker
      {...host}
      config={ROUTE}
      onConfirm={({ gameId, lastQFId, quFuName }) => sureClick?.(gameId, lastQFId, quFuName)}
    />
  );
}

/**
 * An empty child level stays visible and does not block confirming, so a type without children can
 * be confirmed with empty child values.
 */
const GOODS_TYPE: PickerConfig = {
  ...WHOLE_CATALOGUE,
  title: '商品类型',
  levelGroups: ['goodsType', 'childType'],
  keepsEmptyChildLevel: true,
  confirmsUnfinished: true,
};

interface GoodsTypeProps extends PickerHost {
  gameId: string;
  sureTypeClick?: (
    goodsTypeId: string,
    goodsTypeId_z: string,
    goodsTypeId7Name: string,
    goodsTypeId8Name: string,
  ) => void;
}

/** Chooses a goods type of the preset's game, and a child type where it has any. */
export function AddQuickPublishTypeSelectView({ gameId, sureTypeClick, ...host }: GoodsTypeProps) {
  // The preset has already settled the game, so its id goes into the configuration and the user
  // starts at the goods types.
  return (
    <CascadeRoutePicker
      {...host}
      config={{ ...GOODS_TYPE, gameId }}
      onConfirm={({ goodsTypeId, childTypeId, goodsTypeName, childTypeName }) =>
        sureTypeClick?.(goodsTypeId, childTypeId, goodsTypeName, childTypeName)
      }
    />
  );
}
