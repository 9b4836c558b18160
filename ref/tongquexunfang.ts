import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('tongquexunfang', '美人', 430)],
} satisfies Tables;
