import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('ACT_SUPER_GOD', '神将', 150)],
} satisfies Tables;
