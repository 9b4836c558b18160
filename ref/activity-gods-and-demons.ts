import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('shenmowushuang', '八卦', 420)],
} satisfies Tables;
