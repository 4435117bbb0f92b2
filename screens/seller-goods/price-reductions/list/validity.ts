import dayjs from 'dayjs';
import type { PriceReductionRequest } from '#/core/api/order/priceReductions';
import { timeDifference } from '#/core/dates/spans';

const toMinute = (time: string) => dayjs(time).startOf('minute').toDate();

/** How long a request stands in all. It does not count down. */
export function validityOf({
  CreateDate,
  ExpireDate,
}: Pick<PriceReductionRequest, 'CreateDate' | 'ExpireDate'>) {
  const { days } = timeDifference(toMinute(CreateDate), toMinute(ExpireDate));
  return Number.isNaN(days) ? undefined : `${days}天`;
}
