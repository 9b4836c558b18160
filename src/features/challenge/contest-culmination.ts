import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';

const open = 1;

export default {
  Culmination: {
    when: ({ culmination }) => FW.G_W(culmination.status === open ? '活动开启中' : '活动未开启'),
    obstacle: ({ culmination }) => (culmination.status === open ? undefined : '活动未开启'),
    group: () => ServerGroupType.culmination,
    open: () => DI.CtrlMgr.getCtrlChallenge(peak => peak.openCulminationMain()),
    coversHub: true,
  },
} satisfies Contests;
