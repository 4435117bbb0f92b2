import { pointsApi } from '#/core/api/point/points';
import { call } from '#/core/request/call';
import { Ledger } from './Ledger';
import { IntegralRecordItem } from './plainRows';

export function IntegralRecord() {
  return (
    <Ledger
      tabs={{ income: '获得积分', expense: '使用积分' }}
      getList={(page, PointType, options) => call(pointsApi.ledger, { ...page, PointType }, options)}
      toTop={{ delayMs: 500, animated: true }}
      renderRow={(row) => <IntegralRecordItem row={row} />}
    />
  );
}
