/*
 * Shows the statistics dialog with a sample report, once with the entries of type Monster and once
 * with every entry.
 */
import { BattleCount } from '#app/game/battle/results/battle-count';
import { CmdStatisticsObjType } from '#app/generated/enums';
import { screenExample } from '#design/example';
import { sampleReport } from '#test/battle/sample-reports';
import { prepareVeteran } from '../武将/example-player';

const report = sampleReport();
/**
 * filter returns a new array, so `report` keeps its full statistics for `fullest`.
 */
const heroes = report.statistics.filter(({ type }) => type === CmdStatisticsObjType.Monster);

export default screenExample(BattleCount, {
  prepare: prepareVeteran,
  typical: { report: { ...report, statistics: heroes } },
  fullest: { report },
});
