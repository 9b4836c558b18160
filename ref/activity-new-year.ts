import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('XIN_CHUN_HE_XI', '烟花', 280)],
} satisfies Tables;
