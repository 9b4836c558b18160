import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [
    eventButton('SUMMON_HUNDRED', '招募', 110),
    eventButton('SUMMON_CRAZY_THOUSAND', '招募', 120),
  ],
} satisfies Tables;
