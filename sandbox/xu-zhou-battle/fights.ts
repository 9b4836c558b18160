/*
 * Chooses who fights in this mode, decides which stages may be attacked, and describes heroes and
 * defenders to the client. The chosen hero isn't kept in the run but as a parameter of the saved
 * formation, where `choose` writes it and `chosenHero` reads it. HP is held as ratios from 0 to 1
 * by monster id, and an id without an entry has full HP.
 */
import { AttributeType } from '#app/enum/fight';
import { CmdFormationFunctionParamKeyType, FormationType } from '#app/enum/formation';
import type { CmdFormationVO, CmdMonsterVO, CmdXuzhouBattleStage } from '#app/generated/messages';
import type { StageRow } from '#app/ref/rows/battle';
import { enemyNumber } from '#features/xuZhouBattle/run-rules';
import type { Int64 } from '#framework/proto/int64';
import type { Body } from '#framework/proto/messages';
import { isWon } from '#sandbox/battle/challenge';
import type { HpRatios } from '#sandbox/battle/hp-ratios';
import { persistentArmy, startStageBattle } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { findsAt } from './finds';
import { floorOf, type Run, stagesLeft } from './run';

const { XUZHOU_CHOOSE_HERO } = CmdFormationFunctionParamKeyType;

const teamOf = ({ records }: Player): CmdFormationVO => records.CmdFormationVO.get(FormationType.xuZhou);

/** The hero whom the player has chosen for the next fight. */
export function chosenHero(player: Player): Int64 {
  const chosen = teamOf(player).param.find(({ key }) => key === XUZHOU_CHOOSE_HERO);
  return chosen?.value ?? refuse('请先选定出战武将');
}

function choose(player: Player, value: number): void {
  const team = teamOf(player);
  // The other parameters are kept; only an earlier choice is dropped, so there is never more than
  // one.
  const others = team.param.filter(({ key }) => key !== XUZHOU_CHOOSE_HERO);
  team.param = [...others, { key: XUZHOU_CHOOSE_HERO, value }];
}

/** Fights for the remaining stages of a floor, each with the hero who has the most HP, until the first defeat. */
export function fightForFloor(player: Player, run: Run): void {
  for (const stageRefId of stagesLeft(run)) {
    const lifeOf = (id: Int64) => run.lives[id] ?? 1;
    // Sorted anew before each fight, so that wounds from the last one count. With ratios 0.4, none
    // and 0.9 the second hero goes, as none means 1. Ties go to the hero listed first.
    const [healthiest] = run.heroes.toSorted((one, other) => lifeOf(other) - lifeOf(one));
    choose(player, Number(healthiest));
    if (!isWon(player, startStageBattle(player, { stageRefId }))) return;
  }
}

/** Refuses stages that the player has won or not unlocked yet. */
export function checkStage(run: Run, { stageRefId }: StageRow): void {
  const left = stagesLeft(run);
  if (!left.includes(stageRefId)) refuse('该据点无法挑战');
  // Stage ids on a floor are consecutive. If `enemyNumber` is 5, floor 11 ends with stage 15,
  // which opens once it is the only one left.
  const isLast = stageRefId === run.floor + enemyNumber - 1;
  if (isLast && left.length > 1) refuse('请先攻破其他据点');
}

// ---- Messages to the client

export function heroesOf({ records, id: playerId }: Player, { heroes, lives }: Run) {
  // Heroes whose record no longer exists are left out, so the result can be shorter than
  // `run.heroes`.
  return heroes.flatMap(id => {
    const vo = records.CmdMonsterVO.find(id);
    return vo ? { id, playerId, vo, ...hpOf(vo, lives) } : [];
  });
}

/** The stages of the floor with their defenders. */
export function stagesOf(run: Run): Body<CmdXuzhouBattleStage>[] {
  return floorOf(run).map(stageRefId => ({
    passTime: run.passed[stageRefId] ?? 0,
    tlCmdStageEventInfo: findsAt(run, stageRefId),
    enemyMonsters: persistentArmy(stageRefId).heroes.map(({ hero }) => {
      const { curHp, initHp } = hpOf(hero, run.holders[stageRefId] ?? {});
      return { curHp, initHp };
    }),
  }));
}

function hpOf({ monsterUniqueId, configInfo }: CmdMonsterVO, lives: HpRatios) {
  const life = lives[monsterUniqueId] ?? 1;
  const initHp = configInfo?.configInfos.find(({ refId }) => refId === AttributeType.maxHp)?.value ?? 1;
  // Rounding up keeps a living hero from being shown with 0 HP: 0.001 of 500 becomes 1. Only a
  // ratio of exactly 0 counts as dead.
  return { curHp: Math.ceil(initHp * life), initHp, dead: !life };
}
