import { fundInfoApi } from '#/core/api/newpay/fundInfo';
import { call } from '#/core/request/call';
import { Ledger } from './Ledger';
import { FreezeMoneyItem } from './plainRows';

export function FreezeMoneyList() {
  return (
    <Ledger
      getList={(page) => call(fundInfoApi.frozen, page)}
      toTop={null}
      renderRow={(row) => <FreezeMoneyItem row={row} />}
    />
  );
}
