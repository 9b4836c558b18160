/*
 * Supplies functionActOpenRef with one entry, which eventButton builds from three arguments.
 */
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('perfectGift', '完美礼', 410)],
} satisfies Tables;
