import { ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';

const open = 1;

export default {
  Culmination: {
    when: ({ culmination }) => FW.G_W(culmination.status === open ? '活动开启中' : '活动未开启'),
    obstacle: ({ culmination }) => (culmination.status === open ? undefined : '活动未开启'),
    group: () => ServerGroupType.culmination,
    coversHub: true,
  },
} satisfies Contests;
