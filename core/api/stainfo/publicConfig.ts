import { get, service } from '#/core/api/service';

export interface PublicConfigRow {
  ApollKey?: string;
  ApollValue?: string;
}

export const publicConfigApi = service('stainfo', {
  get: get<{ pubConfigKeys: string }, PublicConfigRow[]>('/api/VelConfig/getPubConfig'),
});

/** The same operation, as Home spells it. */
export const homeConfigApi = service('stainfo', {
  get: get<{ pubConfigKeys: 'Isgrayscale' }, PublicConfigRow[] | null>('/api/VelConfig/GetPubConfig'),
});
