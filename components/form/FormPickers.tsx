import { useEffect, useEffectEvent, useRef } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { optionsOf } from '#/core/forms/records';
import { FormModalRouteSelector } from './route/FormModalRouteSelector';
import { FormRouteSelector } from './route/FormRouteSelector';
import type { Opening, OptionsTip } from './rowTypes';
import { BottomSelectview } from './sheets/BottomSelectview';
import { CommonDialogSelectView } from './sheets/CommonDialogSelectView';
import { CommonSelectModal, type CommonSelectModalHandle } from './sheets/CommonSelectModal';
import { FormGridSelectModal, type FormGridSelectModalHandle } from './sheets/FormGridSelectModal';
import { FormModalGridSelector } from './sheets/FormModalGridSelector';
import { SingSelectCheckMore } from './sheets/SingSelectCheckMore';
import type { Form } from './useForm';

interface FormPickersProps {
  form: Form;
  opening: Opening | undefined;
  titlesRouteByField: boolean;
  optionsTip?: OptionsTip;
  leavingClears?: boolean;
  receivingOffer?: boolean;
  onClose: () => void;
}

interface SheetsProps extends FormPickersProps {
  /** Writes into the row that opened the sheet, and closes it. No value leaves the row as it was. */
  choose: (value: string | undefined, selectIndex?: number) => void;
}

/** The sheets of one form. Whatever is chosen in them lands in the row that opened them. */
export function FormPickers(props: FormPickersProps) {
  const { form, opening, onClose } = props;

  function choose(value: string | undefined, selectIndex?: number) {
    if (opening && value !== undefined) form.store.setValue(opening.row, value, selectIndex);
    onClose();
  }

  const retryServers = useEffectEvent(() => form.servers.status === 'failed' && form.servers.reload());
  useEffect(() => {
    if (opening?.kind === 'servers') retryServers();
  }, [opening]);

  const ListSheets = LIST_SHEETS[form.layout];
  return (
    <>
      <ListSheets {...props} choose={choose} />
      <RouteSheet {...props} choose={choose} />
      <CommonAlert
        visible={opening?.kind === 'tips'}
        message={opening?.record.MDefaultTip ?? ''}
        textAlign={form.layout === 'compact' ? 'center' : 'left'}
        sure="我知道了"
        sureClick={onClose}
        onBack={onClose}
      />
    </>
  );
}

function RouteSheet({ form, opening, titlesRouteByField, receivingOffer, choose, onClose }: SheetsProps) {
  const { layout, goods, store } = form;
  const sheet = {
    visible: opening?.kind === 'route',
    title: (titlesRouteByField && opening?.record.FldName) || '区服选择',
    defaultTips: opening?.record.MDefaultTip,
    onCompletion: (text: string) => choose(text),
    onHiddeModal: onClose,
  };

  if ((layout === 'publish' || layout === 'wizard') && !receivingOffer)
    return <FormModalRouteSelector {...sheet} gameId={goods.gameId} />;
  return (
    <FormRouteSelector
      {...sheet}
      {...goods}
      compact={layout === 'compact'}
      specialAttribute={goods.qu === undefined ? undefined : opening?.record.SpecialAttribute}
      onReset={() => opening && store.setValue(opening.row, '')}
    />
  );
}

function RecordListSheets({ form, opening, optionsTip = 'MDefaultTip', choose, onClose }: SheetsProps) {
  const record = opening?.record;
  return (
    <>
      <SingSelectCheckMore
        visible={opening?.kind === 'options'}
        isBuy={form.layout === 'confirm'}
        data={record ? optionsOf(record) : []}
        title={record?.TypeName || record?.FldName}
        defaultTips={record?.[optionsTip]}
        defaultIndexes={record?.SelectIndex}
        onCompletion={(text, index) => choose(text, index)}
        onHiddeModal={onClose}
      />
      <BottomSelectview
        visible={opening?.kind === 'servers'}
        data={form.servers.names}
        title={record?.FldName}
        defaultTips={record?.MDefaultTip}
        defaultSelect={form.servers.names.indexOf(record?.Value ?? '')}
        selectComplete={(text) => choose(text)}
      />
    </>
  );
}

function PublishListSheets(props: SheetsProps) {
  const { form, opening, leavingClears, receivingOffer, choose, onClose } = props;
  const grid = useRef<FormGridSelectModalHandle>(null);
  const list = useRef<CommonSelectModalHandle>(null);
  const { names } = form.servers;

  useEffect(() => {
    if (opening?.kind !== 'options') return grid.current?.hideModal();
    const { record, row } = opening;
    const chosen = [record.SelectIndex ?? NOT_CHOSEN];
    grid.current?.showModal(optionsOf(record), record.FldName, record.MDefaultTip, chosen, 0, row, false);
  }, [opening]);

  useEffect(() => {
    if (opening?.kind !== 'servers') return list.current?.hideModal();
    const { record, row } = opening;
    const chosen = names.indexOf(record.Value ?? '');
    list.current?.showModal(record.FldName, names, chosen, record.MDefaultTip, false, 0, row);
  }, [opening, names]);

  function leaveOptions() {
    if (leavingClears && opening?.record.SelectIndex !== undefined) choose('');
    else onClose();
  }

  return (
    <>
      <FormGridSelectModal
        ref={grid}
        onCompletion={(_section, _row, [index = NOT_CHOSEN]) =>
          choose(opening && optionsOf(opening.record)[index], index)
        }
        onClose={receivingOffer ? undefined : leaveOptions}
      />
      <CommonSelectModal ref={list} selectComplete={(index) => choose(names[index])} selectCancel={onClose} />
    </>
  );
}

function WizardListSheets({ form, opening, choose, onClose }: SheetsProps) {
  const record = opening?.record;
  const options = record ? optionsOf(record) : [];
  const { names } = form.servers;
  const sheet = { title: record?.FldName, defaultTips: record?.MDefaultTip };
  return (
    <>
      <FormModalGridSelector
        {...sheet}
        visible={opening?.kind === 'options'}
        data={options}
        defaultIndexes={[record?.SelectIndex ?? NOT_CHOSEN]}
        onCompletion={(_section, _row, [index = NOT_CHOSEN]) => choose(options[index], index)}
        onHiddeModal={onClose}
      />
      <CommonDialogSelectView
        {...sheet}
        visible={opening?.kind === 'servers'}
        data={names}
        defaultSelect={names.indexOf(record?.Value ?? '')}
        selectComplete={(index) => choose(names[index])}
      />
    </>
  );
}

const LIST_SHEETS = {
  publish: PublishListSheets,
  wizard: WizardListSheets,
  confirm: RecordListSheets,
  compact: RecordListSheets,
};
