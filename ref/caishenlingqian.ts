import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('caishenlingqian', '元宝', 360)],
} satisfies Tables;
