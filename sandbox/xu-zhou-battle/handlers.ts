/*
 * Runs the course of the mode: a full team starts a run, battles mark stages as passed, and a
 * cleared floor lets the player climb. `battles` supplies the rules and effects of each fight, the
 * handlers answer the client, and `afterRequest` reacts to formation changes and purchases made
 * elsewhere. All of them work on the same run, so HP, finds and passed stages carry over from one
 * request to the next.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { TaskShowType } from '#app/enum/task';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdXuzhouBattleInfoRspMsg } from '#app/generated/messages';
import {
  drugRefId,
  enemyNumber,
  keyRefId,
  poisonRefId,
  requireMaxPower,
  requireMaxStage,
  requireVIPLevel,
} from '#features/xuZhouBattle/run-rules';
import type { Body } from '#framework/proto/messages';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { recordHpRatios, withHpRatios } from '#sandbox/battle/hp-ratios';
import { persistentArmy } from '#sandbox/battle/stage-battles';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, rows } from '#sandbox/core/tables';
import { setBadge } from '#sandbox/red-dot/badges';
import type { TaskLists, TaskProgress } from '#sandbox/task/progress';
import { checkStage, chosenHero, fightForFloor, heroesOf, stagesOf } from './fights';
import { addFindsAfterVictory, addInitialFinds, sellOnlyOnce } from './finds';
import { countPassed, currentRun, cycleOf, isOpen, stagesLeft, xuZhouOf } from './run';

export { rankings } from './run';

/** Goods at the start of each run. */
const provisions = [
  { refId: drugRefId, number: 2 },
  { refId: poisonRefId, number: 1 },
  { refId: keyRefId, number: 1 },
];

export const battles: BattleKinds = {
  [enumBattleType.xuZhou]: {
    team: FormationType.xuZhou,
    // The formation may hold several heroes, but only the chosen one fights.
    fighters: player => [chosenHero(player)],
    // The result counts at once: players can't avoid a defeat by leaving the battle.
    endsAtOnce: true,

    check: (player, stage) => checkStage(currentRun(player), stage),
    // Defenders keep the wounds of earlier attempts and of poison. A stage without an entry has
    // them all at full HP.
    enemies: (player, { stageRefId }) =>
      withHpRatios(persistentArmy(stageRefId), currentRun(player).holders[stageRefId] ?? {}),
    hpRatios: player => currentRun(player).lives,

    gains(player) {
      const stages = countPassed(currentRun(player));
      // Gains add up: with rows for 3, 6 and 9 stages, a player who passed 7 gets the effects of
      // the first two.
      const gained = rows('xuzhouBattleBuffRef').rows.filter(gain => gain.stages <= stages);
      return gained.flatMap(({ effect }) => effect);
    },

    won(player, { stageRefId }) {
      const known = xuZhouOf(player);
      // The stage is entered as passed first, because the record below is taken from the run's
      // count.
      known.run.passed[stageRefId] = player.world.seconds;
      known.maxStage = Math.max(known.maxStage, countPassed(known.run));
      addFindsAfterVictory(player, known.run, stageRefId);
    },

    ended(player, report) {
      const { holders } = currentRun(player);
      holders[report.stageRefId] ??= {};
      // The right side is passed off as the left one, so that the HP of the defenders is recorded
      // instead of the player's. `enemies` reads these ratios at the next attempt.
      recordHpRatios({ ...report, leftBattleInfo: report.rightBattleInfo }, holders[report.stageRefId]!);
    },
  },
};

export const taskProgress: TaskProgress = {
  // A closed mode counts as 0 stages, and its run isn't touched.
  xuZhouStages: player => (isOpen(player) ? countPassed(xuZhouOf(player).run) : 0),
};

export const taskLists: TaskLists = {
  [TaskShowType.XUZHOU_LEVEL]: { cycle: cycleOf, expiryMail: { event: '徐州之战', what: '上一轮' }, isOpen },
};

export default handlers({
  /** Returns the state of the run. With the first stage of the next floor, the player moves there. */
  CmdXuzhouBattleInfoReqMsg(player, { stageRefId }) {
    // Without a stage id the request only reads the state.
    if (stageRefId) climb(player, stageRefId);
    return infoOf(player);
  },

  CmdXuzhouBattleAutoAnswerReqMsg(player, { isAutoAnswer }) {
    const known = xuZhouOf(player);
    // Either the stage record or the VIP level is enough; only players who lack both are refused.
    if (known.maxStage < requireMaxStage && player.role.vipLevel < requireVIPLevel) refuse('功能未开启');
    known.isAutoAnswer = isAutoAnswer > 0;
    return { isAutoAnswer };
  },

  CmdXuzhouBattleAutoChallengeReqMsg(player) {
    // `maxPower` is a record kept by `infoOf`, so this checks the strongest team at the time of an
    // earlier info, not the present one.
    if (xuZhouOf(player).maxPower < requireMaxPower) refuse('功能未开启');
    fightForFloor(player, currentRun(player));
    return { info: infoOf(player) };
  },
});

export function afterRequest(player: Player, request: string): void {
  if (!isOpen(player)) return;
  // Comes before the badge is set, so that a run started by this very request clears it.
  if (request === 'CmdMonsterFormationReqMsg') followTeam(player);
  if (request === 'CmdShopPurchaseReqMsg') sellOnlyOnce(player);
  setBadge(player, CmdRedPointType.xuzhou_open, xuZhouOf(player).run.heroes.length ? 0 : 1);
}

/** Starts the run when a full team is saved. Later, heroes can only be removed. */
function followTeam(player: Player): void {
  const { run } = xuZhouOf(player);
  const team = player.records.CmdFormationVO.get(FormationType.xuZhou).monsters.map(
    place => place.monsterUniqueId,
  );
  if (run.heroes.length) {
    // Once started, a run accepts the same heroes or fewer, but no newcomers and no empty team.
    // The formation has already been saved at this point, so the refusal relies on that being
    // undone.
    if (!team.length || !team.every(id => run.heroes.includes(id))) refuse('请前往徐州之战下阵武将');
    run.heroes = team;
  } else if (team.length === enemyNumber) {
    run.heroes = team;
    player.gain(provisions);
    addInitialFinds(player, run);
  }
}

function climb(player: Player, floor: number): void {
  const run = currentRun(player);
  // A floor is named by its first stage. If `enemyNumber` is 5, floor 11 is followed by 16 and
  // nothing else, and only if the table has that stage.
  const isNext = floor === run.floor + enemyNumber && !!findRow('stageRef_36', floor, 'stageRefId');
  if (!isNext || stagesLeft(run).length) refuse('请先攻破本层所有据点');
  run.floor = floor;
  // Discards the finds of the old floor and places new ones by `run.floor`, so the floor must be
  // set first.
  addInitialFinds(player, run);
}

function infoOf(player: Player): Body<CmdXuzhouBattleInfoRspMsg> {
  const known = xuZhouOf(player);
  const { run } = known;
  const selfMonsters = heroesOf(player, run);
  const power = selfMonsters.reduce((sum, { vo }) => sum + (vo.configInfo?.monsterPower ?? 0), 0);
  // Reading the state also updates the record. Heroes without a known power add 0 to the sum.
  known.maxPower = Math.max(known.maxPower, power);
  return {
    nowStage: run.floor,
    stages: stagesOf(run),
    isAutoAnswer: Number(known.isAutoAnswer),
    maxStage: known.maxStage,
    maxPower: known.maxPower,
    resetTime: run.start,
    info: Object.entries(run.used).map(([refId, number]) => ({ refId: Number(refId), number })),
    selfMonsters,
  };
}
