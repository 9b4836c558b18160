import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('laodongguangrong2', '田', 310)],
} satisfies Tables;
