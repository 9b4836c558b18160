import type { Tables } from '#app/ref/ref-rows';
import { eventButton, lastingButton } from './shared/event-button';

export default {
  functionActOpenRef: [
    lastingButton('YUEQIANDAO', '福利', 1),
    eventButton('WeekendFish', '锦鲤', 100),
    { ...eventButton('QIAN_DAO_SONG_QIAN_CHONG', '签到', 130), key: 'qiandaosongqianchong' },
  ],
} satisfies Tables;
