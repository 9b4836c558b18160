/*
 * Declares the `labour` activity with its schedule and tables, and answers the requests for its
 * pond. Both handlers get the pond and its context from `pondOf`, and leave the rules of the draw
 * to `Pond`.
 */
import { MayDayRefName } from '#features/mayDay/table-names';
import type { Player } from '#sandbox/core/player';
import { handlers } from '#sandbox/core/rules';
import type { Activities } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { eventTable } from '#sandbox/events/running-activities';
import { Pond } from './pond';
import { labourTables } from './tables';

export const activities: Activities = {
  labour: { name: '勤劳致富', ...scheduleOf('laodongguangrong2'), tables: labourTables },
};

/**
 * Finds the pond by the activity id from the request, so the handlers keep no state of their own.
 */
const pondOf = (player: Player, activityId: string) =>
  eventTable(player, { activityId, jsonName: MayDayRefName.labourLuckyRef }, Pond);

export default handlers({
  CmdActivityLuckyInfoReqMsg(player, { activityId }) {
    const [pond, context] = pondOf(player, activityId);
    return { activityId, ...pond.info(context) };
  },

  CmdActivityLuckyAttendReqMsg(player, { activityId, times }) {
    const [pond, context] = pondOf(player, activityId);
    // The throw comes before `info` is read, so the reply shows the state after it.
    const reward = player.gain(pond.throwIn(context, times));
    return { activityId, reward, cmdLuckInfo: pond.info(context).cmdLuckInfo };
  },
});
