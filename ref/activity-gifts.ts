/*
 * Adds the button for the red envelope event, nothing else.
 */
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('RED_GIFT', '满级红包', 140)],
} satisfies Tables;
