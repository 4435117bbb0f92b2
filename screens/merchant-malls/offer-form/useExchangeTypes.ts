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
  answer: Promise<NamedAttributeValue[] | undefined>;
}

const NONE: Exchange = { types: [], answer: Promise.resolve([]) };

/** A refusal counts as none, and is not shown. Without an answer there is nothing to go by. */
async function load(TypeId: string) {
  const params = { TypeId, SubTypeId: '', AttributeName: EXCHANGE_ATTRIBUTE };
  const answer = await call(shopAttributesApi.named, params, { quiet: true });
  if (isUnheard(answer)) return undefined;
  return (answer.ok && answer.data?.AttributeValueList) || [];
}

/** The ways to hand over the goods of a type, of which a new offer names one. */
export function useExchangeTypes() {
  const [exchange, setExchange] = useState(NONE);

  function loadFor(goodsTypeId: string) {
    const answer = load(goodsTypeId);
    setExchange({ types: [], answer });
    void answer.then((types = []) => setExchange((now) => (now.answer === answer ? { ...now, types } : now)));
    return answer;
  }

  return {
    ...exchange,
    loadFor,
    /** For the press, which asks again if no answer has come. */
    find: async (goodsTypeId: string) => (await exchange.answer) ?? loadFor(goodsTypeId),
    choose: (chosen: NamedAttributeValue) => setExchange((now) => ({ ...now, chosen })),
  };
}
