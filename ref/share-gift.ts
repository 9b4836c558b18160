import type { Tables } from '#app/ref/ref-rows';
import { serviceButton } from './shared/event-button';

export default {
  functionActOpenRef: [serviceButton('shareGift', '邀请', 902)],
} satisfies Tables;
