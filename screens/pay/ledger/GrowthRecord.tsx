import { growthApi } from '#/core/api/newuser/growth';
import { call } from '#/core/request/call';
import { Ledger } from './Ledger';
import { GrowthItem } from './plainRows';

export function GrowthRecord() {
  return (
    <Ledger
      tabs={{ income: '获得成长值', expense: '扣除成长值' }}
      getList={(page, Type, options) => call(growthApi.ledger, { ...page, Type }, options)}
      renderRow={(row) => <GrowthItem row={row} />}
    />
  );
}
