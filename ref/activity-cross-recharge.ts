import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('CrossRechargeRank', '排行', 550)],
} satisfies Tables;
