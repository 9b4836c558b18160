import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('SUPER_GIFT', '宝箱', 40)],
} satisfies Tables;
