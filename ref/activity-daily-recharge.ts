import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('dailyRecharge', '充值', 50)],
} satisfies Tables;
