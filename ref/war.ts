import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('TIAN_TI_PAI_WEI', '排行', 440)],
} satisfies Tables;
