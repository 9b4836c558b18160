import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('RECHARGE_PREFERENCE', '特惠', 70)],
} satisfies Tables;
