/*
 * Contributes a single `functionActOpenRef` row, which `eventButton` makes for `soulHero`.
 */
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('soulHero', '魂', 370)],
} satisfies Tables;
