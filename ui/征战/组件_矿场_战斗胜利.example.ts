/*
 * Describes an example of the BattleMIneWin screen with one reward.
 */
import { screenExample } from '#design/example';
import { BattleMIneWin } from '#features/mine/results/battle-mine-win';
import { prepareVeteran } from '../武将/example-player';
import { wonBattle } from './example-battles';

/**
 * The refId comes after the spread, so it replaces one from wonBattle.
 */
export default screenExample(BattleMIneWin, {
  prepare: prepareVeteran,
  typical: { ...wonBattle([{ refId: 1_502_350, number: 35 }]), refId: 7 },
});
