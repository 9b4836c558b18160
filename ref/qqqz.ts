import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('qiqinqizong', '鼓', 530)],
} satisfies Tables;
