import type { Tables } from '#app/ref/ref-rows';
import { serviceButton } from './shared/event-button';

const [gold, diamonds, ascension] = [100001, 100002, 200003];

export default {
  functionActOpenRef: [serviceButton('shareGift', '邀请', 902)],

  constantConfigRef: [
    {
      key: 'shareReward',
      value: [
        { refId: diamonds, number: 50 },
        { refId: ascension, number: 30 },
        { refId: gold, number: 20_000 },
      ],
    },
  ],
} satisfies Tables;
