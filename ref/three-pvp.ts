import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('threeVThree', '挑战', 480)],
} satisfies Tables;
