/*
 * Contest entry whose status text and closed reason both follow from whether the culmination group
 * is open. The reason is undefined exactly when it is, and open goes through the challenge
 * controller.
 */
import { DI } from '#app/controller/di';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';

export default {
  Culmination: {
    when: ({ culmination }) => FW.G_W(culmination.status === GroupStatus.open ? '活动开启中' : '活动未开启'),
    closedReason: ({ culmination }) => (culmination.status === GroupStatus.open ? undefined : '活动未开启'),
    group: () => ServerGroupType.culmination,
    open: () => DI.CtrlMgr.getCtrlChallenge(peak => peak.openCulminationMain()),
    coversHub: true,
  },
} satisfies Contests;
