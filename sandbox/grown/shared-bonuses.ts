/*
 * Raises what strengthens the whole team of a grown player, in proportion to `progressOf`. A few
 * records are written directly, and the other upgrades are requested through `ask`, so a record
 * has to exist before the requests that name it.
 */
import { CmdMagicCubeStatus } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import type { Ask } from './free-requests';
import { progressOf } from './typical-piece';

/** Unlocks the beasts and upgrades everything that strengthens all heroes, as far as the player's level allows. */
export function raiseSharedBonuses(player: Player, ask: Ask): void {
  const { records } = player;
  const progress = progressOf(player);

  for (const beast of records.CmdMagicCubeInfoVO.all()) beast.status = CmdMagicCubeStatus.activated;
  ask('CmdMagicCubeActiveReqMsg');
  const levels = rows('magicCubeLevelRef').rows;
  // Rounding up gives at least level 1 at any progress above zero: 30 rows at 0.41 make 12.3, so
  // level 13.
  records.CmdMagicCubePlayerInfoVO.get().level = Math.ceil(levels.length * progress);
  ask('CmdMagicCubeSkillLevelUpReqMsg', {}, 10);
  ask('CmdMagicCubeRefineReqMsg', {}, 5);

  raiseBook(player, ask);

  for (const { refId } of rows('tacticalRef').rows.slice(0, 3)) {
    ask('CmdTacticalLevelUpReqMsg', { refId }, 10);
  }

  const beauties = rows('maidRef').rows;
  // Takes a share from the start of the table: 10 rows at 0.44 give the first 4.
  for (const { refId } of beauties.slice(0, Math.round(beauties.length * progress))) {
    // Skips those already owned, so that none is gained twice.
    if (!records.CmdMaidVO.find(refId)) player.gain({ refId, number: 1 });
    ask('CmdMaidLevelExpUpReqMsg', { refId }, 40);
    ask('CmdMaidGradeUpReqMsg', { refId, number: 1 }, 10);
    ask('CmdMaidStarUpReqMsg', { refId }, 2);
  }

  const saints = rows('saintRef').rows;
  for (const { refId } of saints.slice(0, Math.round(saints.length * progress))) {
    ask('CmdSaintOpenReqMsg', { refId });
    ask('CmdSaintLevelUpReqMsg', { refId }, 60);
    ask('CmdSaintCasteUpReqMsg', { refId }, 10);
  }
}

function raiseBook(player: Player, ask: Ask): void {
  const steps = Math.round(rows('skyBookStepRef').rows.length * progressOf(player));
  // Starts at 1, so `steps` of 5 means four rounds, and 0 or 1 means none.
  for (let step = 1; step < steps; step++) {
    ask('CmdSkyBookLevelUpReqMsg', {}, 10);
    ask('CmdSkyBookStepUpReqMsg');
  }
  // The request needs the ids of the gained goods, not their `refId`. Positions count from 1.
  const stratagems = player.gain(rows('skyBookPloyRef').rows.map(({ refId }) => ({ refId, number: 1 })));
  const ployInfo = stratagems.tlCmdGoods!.slice(0, 3);
  ask('CmdSkyBookUpdatePloyReqMsg', {
    ployInfo: ployInfo.map(({ id }, at) => ({ position: at + 1, ployUniqueId: id! })),
  });
}
