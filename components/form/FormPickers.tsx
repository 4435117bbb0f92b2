import { useEffect, useEffectEvent } from 'react';
import { CommonAlert } from '#/components/dialogs/CommonAlert';
import { NOT_CHOSEN } from '#/core/forms/fieldTypes';
import { optionsOf } from '#/core/forms/records';
import { FormModalRouteSelector } from './route/FormModalRouteSelector';
import { FormRouteSelector } from './route/FormRouteSelector';
import type { Opening, OptionsTip } from './rowTypes';
import { BottomSelectview } from './sheets/BottomSelectview';
import { CommonDialogSelectView } from './sheets/CommonDialogSelectView';
import { FormModalGridSelector } from './sheets/FormModalGridSelector';
import { OptionSheet } from './sheets/OptionSheet';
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
  /** Writes into the row that opened the sheet, and closes the sheet. `undefined` leaves the row as it was. */
  choose: (value: string | undefined, selectIndex?: number) => void;
}

/** The sheets of one form. Each choice is written to the row that opened the sheet. */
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

  return (
    <>
      <FieldOptionsSheet {...props} choose={choose} />
      <ServersSheet {...props} choose={choose} />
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

function FieldOptionsSheet(props: SheetsProps) {
  const { form, opening, optionsTip = 'MDefaultTip', leavingClears, receivingOffer, choose, onClose } = props;
  const record = opening?.record;
  const chosen = record?.SelectIndex;
  const options = record ? optionsOf(record) : [];
  const chooseAt = ([index = NOT_CHOSEN]: number[]) => choose(options[index], index);
  const sheet = { visible: opening?.kind === 'options', data: options, title: record?.FldName };

  if (form.layout === 'publish') {
    const leave = leavingClears && chosen !== undefined ? () => choose('') : onClose;
    return (
      <OptionSheet
        {...sheet}
        look="publish"
        chosen={[chosen]}
        onChoose={chooseAt}
        onLeave={receivingOffer ? undefined : leave}
        onBack={onClose}
      />
    );
  }
  if (form.layout === 'wizard')
    return (
      <FormModalGridSelector
        {...sheet}
        defaultTips={record?.MDefaultTip}
        defaultIndexes={[chosen ?? NOT_CHOSEN]}
        onCompletion={(_section, _row, indexes) => chooseAt(indexes)}
        onHiddeModal={onClose}
      />
    );
  return (
    <SingSelectCheckMore
      {...sheet}
      isBuy={form.layout === 'confirm'}
      title={record?.TypeName || record?.FldName}
      defaultTips={record?.[optionsTip]}
      defaultIndexes={chosen}
      onCompletion={(text, index) => choose(text, index)}
      onHiddeModal={onClose}
    />
  );
}

function ServersSheet({ form, opening, choose }: SheetsProps) {
  const { names } = form.servers;
  const record = opening?.record;
  const sheet = {
    visible: opening?.kind === 'servers',
    data: names,
    title: record?.FldName,
    defaultTips: record?.MDefaultTip,
    defaultSelect: names.indexOf(record?.Value ?? ''),
  };
  if (form.layout === 'wizard')
    return <CommonDialogSelectView {...sheet} selectComplete={(index) => choose(names[index])} />;
  return <BottomSelectview {...sheet} selectComplete={(text) => choose(text)} />;
}
