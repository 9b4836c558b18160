/*
 * Contributes a single `functionActOpenRef` row, which `eventButton` makes for `WEEK_CARD`.
 */
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('WEEK_CARD', '周卡', 80)],
} satisfies Tables;
