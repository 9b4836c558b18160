/*
 * Describes the city war to the code that handles contests: its label, the reason it is closed,
 * its server group and how to open it.
 */
import { DI } from '#app/controller/di';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

export default {
  gongchengluedi: {
    badge: 'RDCaptureCityAll',
    // `endTime` is in seconds, hence the division. An open group past its end counts as not
    // running.
    when: ({ city }) =>
      FW.G_W(
        city.status === GroupStatus.open && city.endTime > TimeUtil.now() / 1000
          ? '活动开启中'
          : '活动未开启',
      ),
    closedReason: ({ city }) => (city.status === GroupStatus.open ? undefined : '功能未开启'),
    group: () => ServerGroupType.city,
    coversHub: true,
    open: () => DI.CtrlMgr.getCtrlCaptureCity(({ captureCityMain }) => captureCityMain.load()),
  },
} satisfies Contests;
