import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('lieyanqilin', '麒麟', 400)],
} satisfies Tables;
