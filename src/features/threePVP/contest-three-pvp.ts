/*
 * Describes the contest's entry: its badge, its group, the loading of its main layer, and a status
 * text that reads as closed only in the REST stage.
 */
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { CmdThreeVThreeStage } from '#app/generated/enums';
import { FW } from '#framework/fw';

export default {
  threeVThree: {
    badge: 'RDThreeVThreeAll',
    when: ({ threeVThree: { status } }) =>
      FW.G_W(status === CmdThreeVThreeStage.REST ? '活动未开启' : '活动开启中'),
    group: () => ServerGroupType.threeVthree,
    open: () => DI.CtrlMgr.getCtrl3v3(({ Proxy3v3Main }) => Proxy3v3Main.load()),
  },
} satisfies Contests;
