/*
 * Shows the signed-in user's gift exchanges as a filtered, paged list and as single records. Both
 * views build on `described`, so a field added there appears in both.
 */
import { PresentFilter, presentsApi } from '#/core/api/gift/presents';
import { pictures } from '#/sandbox/art/pictures';
import { refuse, serve, signedIn } from '#/sandbox/gateway/handlers';
import { pageOf } from '#/sandbox/gateway/paging';
import { toNumber } from '#/sandbox/gateway/params';
import type { World } from '#/sandbox/world/world';

/**
 * Derived from the store, so a changed record shape shows up here as a type error.
 */
type Exchange = ReturnType<World['presents']['of']>[number];

const described = ({ name, emblem, count, points, state }: Exchange) => ({
  PresentName: name,
  Img: pictures.item(name, emblem),
  Count: count,
  Score: points,
  DealState: state,
});

export const presents = serve(presentsApi, {
  list: signedIn(({ State = PresentFilter.All, ...query }, { world, user }) => {
    // Filters before paging, so that page totals count the chosen tab alone.
    const listed = world.presents.of(user).filter(({ tab }) => State === PresentFilter.All || State === tab);
    const page = pageOf(listed, query, (each) => ({ ...described(each), Id: each.id, GetDate: each.at }));
    return { ...page, PageSize: toNumber(query.PageSize, 20) };
  }),

  detail: signedIn(({ Id }, { world, user }) => {
    // Searches the user's own exchanges, so another user's id is refused just like an unknown one.
    const exchange = world.presents.of(user).find(({ id }) => id === Id);
    if (!exchange) return refuse('兑换记录不存在');
    // `Score` is the price of one item: 3 items at 200 points give a `TotalScore` of 600.
    return { ...described(exchange), TotalScore: exchange.points * exchange.count, Remark: exchange.remark };
  }),
});
