import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('Guildwar', '联盟', 470)],

  guildwarStatusRef: [
    { refId: 1, key: 'normal' },
    { refId: 2, key: 'match', time: [{ week: 6 }] },
    { refId: 3, key: 'start' },
    { refId: 4, key: 'end' },
    { refId: 5, key: 'reward' },
  ],
} satisfies Tables;
