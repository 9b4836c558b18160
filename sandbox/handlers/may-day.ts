/*
 * Puts the labour event on the calendar and answers the requests about its pond. Both requests get
 * the pond and the moment of the visit from `visit`, so they work on the same activity and table.
 */
import { MayDayRefName } from '#features/mayDay/table-names';
import type { Activities } from '../activities';
import type { Player } from '../core/player';
import { handlers } from '../core/rules';
import { inMonth } from '../events/calendar';
import { visit } from '../events/visits';
import { labourTables } from '../feasts/labour';
import { Pond } from '../feasts/pond';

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
    // The throw comes before the info is read, so that the answer shows the pond as the throw has
    // left it.
    const reward = player.gain(pond.throwIn(at, times));
    return { activityId, reward, cmdLuckInfo: pond.info(at).cmdLuckInfo };
  },
});
