import type { Tables } from '#app/ref/ref-rows';
import { serviceButton } from './shared/event-button';

export default {
  functionActOpenRef: [serviceButton('freeGift', '奖励', 901)],
} satisfies Tables;
