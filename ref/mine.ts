import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('baoshikuangchang', '矿场', 520)],
} satisfies Tables;
