/*
 * Adds the buttons of five banquet events, each with its own key and label, numbered 180 to 220.
 */
import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [
    eventButton('Banquet', '盛宴', 180),
    eventButton('Banquet2', '群英盛宴', 190),
    eventButton('Banquet3', '豪杰盛宴', 200),
    eventButton('Banquet4', '名将盛宴', 210),
    eventButton('Banquet5', '天命盛宴', 220),
  ],
} satisfies Tables;
