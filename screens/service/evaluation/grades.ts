import { Grade } from '#/core/api/consult/serviceDialog';

/** In the order in which they are offered. */
export const GRADES = [
  { value: Grade.Good, label: '好评', color: 'green', mood: 'smile' },
  { value: Grade.Fair, label: '中评', color: '#fc790a', mood: 'flat' },
  { value: Grade.Poor, label: '差评', color: '#db341e', mood: 'frown' },
] as const;
