import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('mergeCarnival', '烟花', 350)],
} satisfies Tables;
