import type { Tables } from '#app/ref/ref-rows';
import { lastingButton } from './shared/event-button';

export default {
  functionActOpenRef: [lastingButton('HUODONGZHONGXIN', '活动', 2)],
} satisfies Tables;
