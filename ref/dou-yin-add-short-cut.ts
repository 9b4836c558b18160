import type { Tables } from '#app/ref/ref-rows';
import { serviceButton } from './shared/event-button';

export default {
  functionActOpenRef: [serviceButton('douYinAddShortCut', '桌面', 903)],
} satisfies Tables;
