import { MayDayRefName } from '#features/mayDay/table-names';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import type { Activities } from '#sandbox/events/activities';
import { inMonth } from '#sandbox/events/calendar';
import { visit } from '#sandbox/events/visits';
import { Pond } from './pond';
import { labourTables } from './tables';

export const activities: Activities = {
  labour: { name: '勤劳致富', ...inMonth('laodongguangrong2'), tables: labourTables },
};

const pondOf = (player: Player, activityId: string) =>
  visit(player, { activityId, jsonName: MayDayRefName.labourLuckyRef }, Pond);

export default handlers({
  CmdActivityLuckyInfoReqMsg(player, { activityId }) {
    const [pond, at] = pondOf(player, activityId);
    return { activityId, ...pond.info(at) };
  },

  CmdActivityLuckyAttendReqMsg(player, { activityId, times }) {
    const [pond, at] = pondOf(player, activityId);
    const reward = player.gain(pond.throwIn(at, times));
    return { activityId, reward, cmdLuckInfo: pond.info(at).cmdLuckInfo };
  },
});
