/*
 * Shows the dialog for two events of the prepared land, a hospital and a place of worship. eventOf
 * looks both up at import and supplies place and event.
 */
import { ExpeditionGridEvent } from '#app/enum/expedition';
import { screenExample } from '#design/example';
import { ExpeditionEvenST } from '#features/expedition/events/expedition-even-st';
import { eventOf, prepareJourney } from './example-journey';

export default screenExample(ExpeditionEvenST, {
  prepare: prepareJourney,
  typical: eventOf(ExpeditionGridEvent.hospital),
  fullest: eventOf(ExpeditionGridEvent.worship),
});
