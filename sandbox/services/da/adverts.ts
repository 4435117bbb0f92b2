import { type AdvertRow, AdvertType, advertsApi } from '#/core/api/da/adverts';
import { serve } from '#/sandbox/gateway/handlers';

const ADVERTS: Record<AdvertType, AdvertRow[]> = {
  [AdvertType.Launch]: [],
};

export const adverts = serve(advertsApi, {
  byType: ({ advertType }) => ADVERTS[advertType as AdvertType] ?? [],
});
