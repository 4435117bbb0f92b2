import { useState } from 'react';
import {
  EXCHANGE_ATTRIBUTE,
  type NamedAttributeValue,
  shopAttributesApi,
} from '#/core/api/goods/shopAttributes';
import { call } from '#/core/request/call';
import { isUnheard } from '#/core/request/outcome';

interface Exchange {
  /** What may be chosen from, once the answer is there. */
  types: NamedAttributeValue[];
  chosen?: NamedAttributeValue;
  /** Missing again once it has failed to come. */
  answer?: Promise<NamedAttributeValue[] | undefined>;
}

/** A refusal counts as none, and is not shown. Without an answer there is nothing to go by. */
async function load(TypeId: string) {
  const params = { TypeId, SubTypeId: '', AttributeName: EXCHANGE_ATTRIBUTE };
  const answer = await call(shopAttributesApi.named, params, { quiet: true });
  if (isUnheard(answer)) return undefined;
  return (answer.ok && answer.data?.AttributeValueList) || [];
}

/** The ways to hand over the goods of a type, of which a new offer names one. */
export function useExchangeTypes() {
  const [exchange, setExchange] = useState<Exchange>({ types: [] });

  function loadFor(goodsTypeId: string) {
    const answer = load(goodsTypeId);
    setExchange({ types: [], answer });
    void answer.then((types) =>
      setExchange((now) => {
        if (now.answer !== answer) return now;
        return types ? { ...now, types } : { types: [] };
      }),
    );
    return answer;
  }

  return {
    ...exchange,
    loadFor,
    /** For the press, which asks again if no answer has come. */
    find: (goodsTypeId: string) => exchange.answer ?? loadFor(goodsTypeId),
    choose: (chosen: NamedAttributeValue) => setExchange((now) => ({ ...now, chosen })),
  };
}
