/*
 * Contributes a single `functionActOpenRef` row, which `eventButton` makes for `laodongguangrong`.
 */
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('laodongguangrong', '田', 300)],
} satisfies Tables;
