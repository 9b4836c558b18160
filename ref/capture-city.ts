import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('gongchengluedi', '城', 490)],
} satisfies Tables;
