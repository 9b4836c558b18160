import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('qianKunPocket', '探宝', 250)],
} satisfies Tables;
