import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('qingmingtaqing', '花', 290)],
} satisfies Tables;
