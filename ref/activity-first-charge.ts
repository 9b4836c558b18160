import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('FIRST_CHARGE', '首充', 10)],
} satisfies Tables;
