/*
 * Registers the `BossServer` event button and nothing else.
 */
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('BossServer', '虎', 500)],
} satisfies Tables;
