import { closeScreens } from '#/core/navigation/navigate';
import { forgetEntered } from './entered';

/** Closes the first two steps, and drops the entries that they would start with. */
export function closeEarlierSteps() {
  forgetEntered();
  closeScreens('PublishAccountEquipmentFirstPage', 'PublishAccountSecondPage');
}
