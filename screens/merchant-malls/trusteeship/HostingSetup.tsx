import { PageButton } from '#/components/controls/PageButton';
import { FormRows } from '#/components/form/FormRows';
import { useHeaderMenu } from '#/components/header/useHeaderMenu';
import { Card } from '#/components/layout/Card';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import type { ScreenProps } from '#/core/navigation/routes';
import { UploadWatch } from '#/core/uploads/uploadWatch';
import { useHostingSetup } from './useHostingSetup';

/** Tells customer service how to deliver an offer for its merchant. */
export function HostingSetup({ route }: ScreenProps<'HostingSetup'>) {
  useHeaderMenu();
  const { form, watchUpload, isCanClickSave, lacks, saveEdit } = useHostingSetup(route);
  return (
    <Page scroll>
      <Card flush>
        {form.fields.length > 0 ? (
          <UploadWatch value={watchUpload}>
            <FormRows form={form} />
          </UploadWatch>
        ) : (
          <LoadState status={form.status} onRetry={form.reload} />
        )}
      </Card>
      <PageButton
        label="保存"
        disabled={!isCanClickSave}
        lacks={lacks}
        busy={saveEdit.busy}
        onPress={saveEdit}
      />
    </Page>
  );
}
