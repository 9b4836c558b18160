import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('RECHARGE_FUND', '基金', 60)],
} satisfies Tables;
