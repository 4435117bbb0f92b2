import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '#/components/controls/Button';
import { FormRows } from '#/components/form/FormRows';
import { ChipGrid, OptionChip } from '#/components/form/OptionChip';
import { BottomBar } from '#/components/layout/BottomBar';
import { Card } from '#/components/layout/Card';
import { LinkRow } from '#/components/layout/LinkRow';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import {
  AddQuickPublishQFSelectView,
  AddQuickPublishTypeSelectView,
} from '#/components/pickers/quickPublishPickers';
import { CommonStyle } from '#/components/styles/CommonStyle';
import { space } from '#/core/constants/theme';
import type { ScreenProps } from '#/core/navigation/routes';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { usePresetForm } from './usePresetForm';

/** Edits one preset: what is sold, where and how, and the account that goes with it. */
export function QuickPublishSetForm({ route }: ScreenProps<'QuickPublishSetForm'>) {
  const preset = usePresetForm(route);
  const { target, options, form } = preset;
  const [picker, setPicker] = useState<'route' | 'goodsType'>();
  const close = () => setPicker(undefined);

  const bar = (
    <BottomBar>
      <Button
        label="保存"
        disabled={!preset.canSave}
        busy={preset.save.busy}
        onPress={preset.save}
        style={styles.save}
      />
    </BottomBar>
  );

  return (
    <Page scroll footer={bar}>
      <Card flush>
        <LinkRow title="游戏区服" value={target.route} onPress={() => setPicker('route')} />
        <LinkRow
          title="商品类型"
          value={target.goodsType || '请选择'}
          onPress={() => setPicker('goodsType')}
        />
        {options.data && options.data.length > 0 && (
          <View style={styles.dealTypes}>
            <Text style={CommonStyle.text14DefaultStyle}>交易类型</Text>
            <ChipGrid>
              {options.data.map(({ Id, GameName }) => (
                <OptionChip
                  key={Id}
                  label={GameName}
                  chosen={Number(Id) === preset.dealType}
                  onPress={() => preset.chooseDealType(Number(Id))}
                />
              ))}
            </ChipGrid>
          </View>
        )}
        {options.status === 'failed' && <LoadState status="failed" onRetry={options.reload} />}
      </Card>
      {preset.isChosen && (
        <Card flush>
          {form.fields.length > 0 ? (
            <UploadWatch value={preset.watchUpload}>
              <FormRows form={form} />
            </UploadWatch>
          ) : (
            <LoadState status={form.status} onRetry={form.reload} emptyTitle="该交易类型不能保存账号" />
          )}
        </Card>
      )}
      <AddQuickPublishQFSelectView
        visible={picker === 'route'}
        cancelClick={close}
        sureClick={(...chosen) => {
          preset.chooseRoute(...chosen);
          close();
        }}
      />
      <AddQuickPublishTypeSelectView
        visible={picker === 'goodsType'}
        gameId={target.gameId}
        cancelClick={close}
        sureTypeClick={(...chosen) => {
          preset.chooseGoodsType(...chosen);
          close();
        }}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  save: { flex: 1 },
  dealTypes: { gap: space.sm, padding: space.md },
});
