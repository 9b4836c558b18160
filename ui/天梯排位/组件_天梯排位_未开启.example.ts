/*
 * Logs in with `prepareLadder`, then gives the model a copy of the ladder with status 0, leaving
 * the received object unchanged.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { SkyRankMain } from '#features/war/sky-rank-main';
import { prepareLadder } from './example-ladder';

/** The time between two seasons. */
export default screenExample(SkyRankMain, {
  prepare: () => {
    prepareLadder();
    const { ModelSky } = DI.ModelMgr;
    ModelSky.ladder = { ...ModelSky.ladder, status: 0 };
  },
  typical: undefined,
});
