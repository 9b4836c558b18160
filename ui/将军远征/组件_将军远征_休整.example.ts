import { ExpeditionGridEvent } from '#app/enum/expedition';
import { ExpeditionEvenST } from '#features/expedition/events/expedition-even-st';
import { screenExample } from '../../design/example';
import { eventOf, prepareJourney } from './example-journey';

export default screenExample(ExpeditionEvenST, {
  prepare: prepareJourney,
  typical: eventOf(ExpeditionGridEvent.hospital),
  fullest: eventOf(ExpeditionGridEvent.worship),
});
