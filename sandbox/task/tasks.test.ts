/*
 * Checks the ids of all rows with a `finishCondition`, whichever of four fields holds them,
 * because claims are looked up by id alone.
 */
import { expect, it } from 'vitest';
import { tableNames } from '#app/ref/table-names';
import { rows } from '#sandbox/core/tables';

interface TaskLike {
  finishCondition?: object;
  taskRefId?: number;
  sevenDayGoalTaskRefId?: number;
  advancedTargetTaskRefId?: number;
  refId?: number;
}

it('Task ids are unique across all tables: claiming one task would otherwise claim another', () => {
  const ids = tableNames.flatMap(name => {
    const tasks = (rows(name).rows as readonly TaskLike[]).filter(({ finishCondition }) => finishCondition);
    return tasks.flatMap(
      row => row.taskRefId ?? row.sevenDayGoalTaskRefId ?? row.advancedTargetTaskRefId ?? row.refId ?? [],
    );
  });
  // Keeps each id that already occurred further ahead, so a failure names the duplicates: 5, 7, 5
  // gives 5.
  expect(ids.filter((id, at) => ids.indexOf(id) < at)).toEqual([]);
});
