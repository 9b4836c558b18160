/*
 * Shows the victory screen with a short reward list and with a long one for a given stage. Both
 * parameter sets are built while this module loads, before prepare runs.
 */
import { Currency } from '#app/enum/goods';
import { BattleStageWin } from '#app/game/stage/victory/battle-stage-win';
import { screenExample } from '#design/example';
import { prepareVeteran } from '../武将/example-player';
import { wonBattle } from './example-battles';

const { lordExperience, gold, activityPoints, diamonds, heroSouls } = Currency;

const endOfChapter = 10_010_510;

/**
 * The fullest list has 1 + 6 × 3 = 19 entries, as flat unrolls the six repeated triples.
 */
export default screenExample(BattleStageWin, {
  prepare: prepareVeteran,
  typical: wonBattle([
    { refId: lordExperience, number: 120 },
    { refId: gold, number: 20_000 },
    { refId: activityPoints, number: 6 },
  ]),
  fullest: wonBattle(
    [
      { refId: lordExperience, number: 120 },
      ...Array(6)
        .fill([
          { refId: gold, number: 200_000 },
          { refId: diamonds, number: 50 },
          { refId: heroSouls, number: 50 },
        ])
        .flat(),
    ],
    endOfChapter,
  ),
});
