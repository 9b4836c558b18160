import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('jiuzhouzhulu', '争霸', 450), eventButton('jiuzhouzhulucs', '争霸', 460)],
} satisfies Tables;
