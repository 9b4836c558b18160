import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('perfectGift', '宝箱', 410)],
} satisfies Tables;
