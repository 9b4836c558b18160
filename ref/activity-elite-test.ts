import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('JINGYINGCESHI', '勋章', 540)],
} satisfies Tables;
