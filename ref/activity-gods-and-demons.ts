import type { Tables } from '#app/ref/ref-rows';
import { eventButton } from './shared/event-button';

export default {
  functionActOpenRef: [eventButton('shenmowushuang', '八卦', 420)],

  rechargeConfigRef: [
    {
      key: 'godDemonAward',
      value: [
        { refId: 100002, number: 888 },
        { refId: 200002, number: 10 },
        { refId: 200008, number: 20 },
        { refId: 200003, number: 300 },
      ],
    },
  ],
} satisfies Tables;
