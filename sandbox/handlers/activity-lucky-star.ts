/*
 * Declares a three-day activity whose single table holds its button settings.
 */
import { type Activities, buttonSettings } from '../activities';

export const activities: Activities = {
  luckyStar: {
    name: '福星转盘',
    days: 3,
    tables: { luckyStarConfigRef: buttonSettings('luckStar', '活动_转盘') },
  },
};
