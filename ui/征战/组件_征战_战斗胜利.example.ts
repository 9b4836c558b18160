import { BattleStageWin } from '#app/game/stage/victory/battle-stage-win';
import { screenExample } from '../../design/example';
import { prepareVeteran } from '../武将/example-player';
import { wonBattle } from './example-battles';

export default screenExample(BattleStageWin, {
  prepare: prepareVeteran,
  typical: wonBattle([
    { refId: 100005, number: 120 },
    { refId: 100001, number: 20_000 },
    { refId: 100026, number: 6 },
  ]),
  fullest: wonBattle([
    { refId: 100005, number: 120 },
    ...Array(6)
      .fill([
        { refId: 100001, number: 200_000 },
        { refId: 100002, number: 50 },
        { refId: 100019, number: 50 },
      ])
      .flat(),
  ]),
});
