import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('Silk_Boss', '骆驼', 510)],
} satisfies Tables;
