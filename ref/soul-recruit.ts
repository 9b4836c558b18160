import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('soulRecruit', '魂', 380)],
} satisfies Tables;
