import { usePublishGate } from '#/components/dialogs/usePublishGate';
import { Page } from '#/components/layout/Page';
import { PagedList } from '#/components/lists/PagedList';
import { useAppEvent } from '#/core/events/useAppEvent';
import { usePagedList } from '#/core/hooks/usePagedList';
import { useSubmitLock } from '#/core/hooks/useSubmitLock';
import { pushTitled } from '#/core/navigation/navigate';
import type { PresetRow } from '#/core/navigation/params/sell';
import { onFirstTap } from '#/core/platform/gestures/doubleTap';
import { goToPublish } from '#/core/publish/goToPublish';
import { deletePreset } from '#/core/publish/presets';
import { ToastUtil } from '#/core/toast/ToastUtil';
import { loadPresets, withFormerGame } from './loadPresets';
import { QuickPublishSetItem } from './QuickPublishSetItem';

const toPublishParams = (preset: PresetRow) => ({
  dealType: preset.DealTypeEnum,
  gameId: preset.GameId,
  lastId: preset.LastId || preset.GameId,
  goodsTypeId: preset.GoodTypeId7,
  childGoodsTypeId: preset.GoodTypeId8,
  goodsTypeProperty: preset.GoodsProperty,
  gameName: preset.GameTitle,
  goodsTypeName: preset.GameGoodsName7,
  quickPublishId: preset.QuickId,
});

/** The seller's saved accounts. Each can fill in a publish form. */
export function QuickPublishSet() {
  const { mayPublish } = usePublishGate();
  const list = usePagedList<PresetRow>({ load: loadPresets, recall: withFormerGame, keyOf: ({ Id }) => Id });
  useAppEvent('QuickPublishSetForm', list.reload);

  const sell = useSubmitLock(async (_, preset: PresetRow) => {
    if (await mayPublish()) await goToPublish(toPublishParams(preset));
  });

  const remove = useSubmitLock(async (_, preset: PresetRow) => {
    const answer = await deletePreset(preset);
    if (!answer.ok) return list.reload();
    ToastUtil.showText('记录已删除！');
    list.drop(({ Id }) => Id === preset.Id);
  });

  return (
    <Page>
      <PagedList
        list={list}
        renderItem={({ item }) => (
          <QuickPublishSetItem
            preset={item}
            onSell={() => sell(item)}
            onEdit={() => pushTitled('QuickPublishSetForm', '快速发布设置', { item })}
            onDelete={onFirstTap(() => remove(item))}
          />
        )}
      />
    </Page>
  );
}
