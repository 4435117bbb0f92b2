import { StyleSheet } from 'react-native';
import { Button } from '#/components/controls/Button';
import { FormRows } from '#/components/form/FormRows';
import { InputTextView } from '#/components/form/rows/InputTextView';
import { BottomBar } from '#/components/layout/BottomBar';
import { Card } from '#/components/layout/Card';
import { CommonSeparator } from '#/components/layout/CommonSeparator';
import { Page } from '#/components/layout/Page';
import { LoadState } from '#/components/lists/LoadState';
import type { ScreenProps } from '#/core/navigation/routes';
import { RowInputTextView } from './RowInputTextView';
import { useAddReceipts } from './useAddReceipts';

export function AddReceipts({ route }: ScreenProps<'AddReceipts'>) {
  const { drawName, receiving, contactRows, pending, retry, canSubmit, submit } = useAddReceipts(route);

  const bar = (
    <BottomBar>
      <Button label="提交" disabled={!canSubmit} busy={submit.busy} onPress={submit} style={styles.submit} />
    </BottomBar>
  );

  return (
    <Page scroll footer={bar}>
      <Card flush>
        <RowInputTextView title="中奖名称" userInput={drawName} showClear={false} />
        <CommonSeparator leftMargin={0} />
        <FormRows form={receiving} isRight typedServers optionsTip="MDescribeInfo" />
      </Card>
      <Card flush>
        {contactRows.map(({ key, record, type }) => (
          <InputTextView key={key} item={record} defaultInput={type} />
        ))}
      </Card>
      {pending && <LoadState status={pending} onRetry={retry} />}
    </Page>
  );
}

const styles = StyleSheet.create({
  submit: { flex: 1 },
});
