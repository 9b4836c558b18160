import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('SIGN_IN_ACT', '签到', 30)],
} satisfies Tables;
