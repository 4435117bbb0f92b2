import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { call } from '#/core/request/call';
import { Ledger } from './Ledger';
import { FreezeMoneyItem } from './plainRows';

export function FreezeMoneyList() {
  return (
    <Ledger
      getList={(page, _, options) => call(fundInfoApi.frozen, page, options)}
      toTop={null}
      renderRow={(row) => <FreezeMoneyItem row={row} />}
    />
  );
}
