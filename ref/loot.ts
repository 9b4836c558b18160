import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('DUOBAO', '探宝', 240)],
} satisfies Tables;
