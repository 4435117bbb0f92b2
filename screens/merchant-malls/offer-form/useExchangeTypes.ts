import { useState } from 'react';
import {
  EXCHANGE_ATTRIBUTE,
  type NamedAttributeValue,
  shopAttributesApi,
} from '#/core/api/goods/shopAttributes';
import { call } from '#/core/request/call';
import { hasNoAnswer } from '#/core/request/outcome';

interface Exchange {
  /** The types to choose from. Empty until they have loaded. */
  types: NamedAttributeValue[];
  chosen?: NamedAttributeValue;
  /** The latest load. Missing again if it got no answer. */
  answer?: Promise<NamedAttributeValue[] | undefined>;
}

/** Loads the exchange types. Returns none after a refusal, which is not shown, and `undefined` if no answer came. */
async function load(TypeId: string) {
  const params = { TypeId, SubTypeId: '', AttributeName: EXCHANGE_ATTRIBUTE };
  const answer = await call(shopAttributesApi.named, params, { quiet: true });
  if (hasNoAnswer(answer)) return undefined;
  return (answer.ok && answer.data?.AttributeValueList) || [];
}

/** The ways to hand over goods of this type. A new offer names one of them. */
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
    /** For the submit button: loads the types again if the last load got no answer. */
    find: (goodsTypeId: string) => exchange.answer ?? loadFor(goodsTypeId),
    choose: (chosen: NamedAttributeValue) => setExchange((now) => ({ ...now, chosen })),
  };
}
