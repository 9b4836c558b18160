/*
 * Sets up a seven-day summoning feast whose diamond rewards depend on rank: 2000 for the first,
 * 800 for ranks 2 to 10, 200 down to 100.
 */
import { type Activities, buttonSettings } from '../activities';

const diamonds = 100002;

export const activities: Activities = {
  summonFeast: {
    name: '招募盛宴',
    days: 7,
    tables: {
      summonFeastConfigRef: buttonSettings('Banquet', '活动_盛宴'),
      summonFeastRankSumonRef: [
        { min: 1, max: 1, reward: [{ refId: diamonds, number: 2000 }] },
        { min: 2, max: 10, reward: [{ refId: diamonds, number: 800 }] },
        { min: 11, max: 100, reward: [{ refId: diamonds, number: 200 }] },
      ],
    },
  },
};
