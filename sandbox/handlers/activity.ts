/*
 * Works out the current run of each activity from the clock alone, so that no run has to be
 * started or stored. On entering, a player's records are brought in line with these runs. Later he
 * asks for tables by the id of a run, and an id from a past run is refused.
 */
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { Activities, Activity } from '../activities';
import type { Player } from '../player';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import type { World } from '../world';

const day = 86_400;

/** The current run of each activity. It has an id of its own. */
function runsNow({ rules, seconds }: World) {
  const activities = Object.entries(rules.activities) as [keyof Activities, Activity][];
  return activities.map(([type, { name, days, tables = {} }]) => {
    const length = days * day;
    // With 3 days a run lasts 259200 seconds: second 600000 falls in run 2, from 518400 to 777600,
    // when run 3 takes over.
    const run = Math.floor(seconds / length);
    const cmdActivityTime = { startTime: run * length, endTime: (run + 1) * length };
    const cmdActivityTypeEnum = CmdActivityTypeEnum[type];
    return { record: { id: `${type}-${run}`, name, cmdActivityTypeEnum, cmdActivityTime }, tables };
  });
}

export function enter({ records, world }: Player): void {
  const runs = runsNow(world);
  for (const { id } of records.CmdActivitySimpleVO.all()) {
    if (!runs.some(({ record }) => record.id === id)) records.CmdActivitySimpleVO.delete(id);
  }
  for (const { record, tables } of runs) {
    records.CmdActivitySimpleVO.put({ ...record, jsonNames: Object.keys(tables) });
  }
}

export default handlers({
  CmdActivityJsonReqMsg({ world }, { activityId, tlJsonName }) {
    const { tables } = runsNow(world).find(({ record }) => record.id === activityId) ?? refuse('活动已结束');
    // Unknown names are dropped without a refusal, and hasOwn also keeps out inherited ones such
    // as toString.
    const cmdActivityJson = tlJsonName
      .filter(name => Object.hasOwn(tables, name))
      .map(jsonName => ({ jsonName, value: JSON.stringify(tables[jsonName]) }));
    return { cmdActivityJson };
  },
});
