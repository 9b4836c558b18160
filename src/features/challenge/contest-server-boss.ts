/*
 * Contest entry of the server boss. Status text and closed reason test the same open status, so
 * they can't disagree. The screen is reached through a callback on the challenge controller.
 */
import { DI } from '#app/controller/di';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';

export default {
  BossServer: {
    when: ({ bossServer }) => FW.G_W(bossServer.status === GroupStatus.open ? '活动开启中' : '活动未开启'),
    closedReason: ({ bossServer }) => (bossServer.status === GroupStatus.open ? undefined : '活动未开启'),
    group: () => ServerGroupType.bossServer,
    open: () => DI.CtrlMgr.getCtrlChallenge(challenge => challenge.openBossServerMain()),
    coversHub: true,
  },
} satisfies Contests;
