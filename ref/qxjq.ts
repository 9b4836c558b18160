import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('qunXiongJueQi', '争霸', 270)],
} satisfies Tables;
