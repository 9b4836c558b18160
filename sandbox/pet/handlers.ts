/*
 * Leads beasts from locked through unlocked to activated, one after another, and then raises the
 * growth they share. Claiming the last task reward of a beast activates it and lets `unlockNext`
 * open the following one. Level, skill and refinement go through `growthOf`, which refuses until
 * the beasts and their shared bonus are active. After requests, the claimable rewards of beasts
 * and illusions are counted for the badges.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { CmdMagicCubeStatus, CmdRedPointType, TaskState } from '#app/generated/enums';
import type { CmdMagicCubePlayerInfoVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, getRow, rows } from '#sandbox/core/tables';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { setBadge } from '#sandbox/red-dot/badges';
import type { Task } from '#sandbox/task/tasks';
import { awakenIllusion, illusionTasks } from './handlers-illusions';
import { beastTasksIn, isFinished, takeBeastReward } from './tasks';

const { locked, unlocked, activated } = CmdMagicCubeStatus;

type Growth = CmdMagicCubePlayerInfoVO;

/** Creates the records of the beasts. Only the first one is unlocked; activating a beast unlocks the next. */
export function enter({ records }: Player): void {
  const { CmdMagicCubeInfoVO, CmdMagicCubePlayerInfoVO } = records;
  for (const { refId } of rows('magicCubeRef').rows) {
    if (!CmdMagicCubeInfoVO.find(refId)) CmdMagicCubeInfoVO.put({ refId, status: locked });
  }
  // There is a single growth record per player, made at the first entry and left alone later.
  if (!CmdMagicCubePlayerInfoVO.size) CmdMagicCubePlayerInfoVO.put({ level: 1, skillLevel: 1 });
  // Can run at each entry, as it picks the same beast until that one is activated. It also opens a
  // beast that was added to the table after the others were activated.
  unlockNext(records);
}

export default handlers({
  CmdMagicCubeTaskListReqMsg: (player, { refId }) => ({ vo: beastTasks(player, refId) }),

  CmdMagicCubeTaskRewardReqMsg(player, { refId, taskRefId }) {
    const beast = player.records.CmdMagicCubeInfoVO.get(refId);
    // This also refuses beasts that are activated already; their rewards were claimed on the way
    // there.
    if (beast.status !== unlocked) refuse('请先激活前一只神兽');
    const item = takeBeastReward(player, beastTasks(player, refId), taskRefId);
    // The tasks are read again so that the reward just claimed counts. Once beast 1 is activated
    // here, beast 2 turns from locked to unlocked.
    if (beastTasks(player, refId).every(isFinished)) {
      beast.status = activated;
      unlockNext(player.records);
    }
    return { item };
  },

  /** Activates the beasts' bonuses. With an id, it buys an illusion for mana instead. */
  CmdMagicCubeActiveReqMsg(player, { refId }) {
    if (refId) {
      awakenIllusion(player, refId);
      return;
    }
    const beasts = player.records.CmdMagicCubeInfoVO.all();
    // One activated beast is enough to switch on the bonuses, whereas `growthOf` asks for all of
    // them.
    if (!beasts.some(({ status }) => status === activated)) refuse('尚无神兽苏醒');
    player.records.CmdMagicCubePlayerInfoVO.get().active = activated;
    refreshHeroes(player);
  },

  CmdMagicCubeLevelUpReqMsg(player, { auto }) {
    const growth = growthOf(player);
    const { cost, playerLevel, expCost } = levelRow(growth);
    if (!cost.length) refuse('已达到最大等级');
    if (player.role.level < playerLevel) refuse('等级不足');
    player.pay(cost);
    // The amount paid of the first good is also the experience gained. With a cost of 100, an
    // `expCost` of 250 and 200 collected so far, the sum is 300: the level rises and 50 carry
    // over. A request raises the level once at most.
    growth.currExp += cost[0].number;
    if (growth.currExp >= expCost) {
      growth.currExp -= expCost;
      growth.level++;
      // Shows a full bar at the highest level.
      if (!levelRow(growth).cost.length) growth.currExp = levelRow(growth).expCost;
    }
    refreshHeroes(player);
    return { canContinue: auto && canLevelUp(player, growth) };
  },

  CmdMagicCubeSkillLevelUpReqMsg(player) {
    const growth = growthOf(player);
    // Both the price and the required beast level are in the row of the current skill level,
    // unlike refinement, which takes its required level from the next row.
    const { cost, needLevel } = getRow('magicCubeSkillRef', growth.skillLevel, 'level');
    if (!cost.length) refuse('已达到最大技能等级');
    if (growth.level < needLevel) refuse('神兽等级不足');
    player.pay(cost);
    growth.skillLevel++;
  },

  CmdMagicCubeRefineReqMsg(player) {
    const growth = growthOf(player);
    const { cost } = getRow('magicCubeRefineRef', growth.refineLevel, 'level');
    // The price comes from the current row, the required level from the next. A missing next row
    // and a beast level that is too low are refused with the same message.
    const next = findRow('magicCubeRefineRef', growth.refineLevel + 1, 'level');
    if (!next || growth.level < next.magicCubeLevel) refuse('已达到最大精炼等级');
    player.pay(cost);
    growth.refineLevel++;
    refreshHeroes(player);
  },

  CmdMagicCubeSoulLevelUpReqMsg(player, { times }) {
    const growth = player.records.CmdMagicCubePlayerInfoVO.get();
    if (times < 1) refuse('使用数量须大于0');
    // Checks the whole batch before anything is paid. The limit depends on the beast level, so
    // levelling up makes room for more.
    if (growth.soulLevel + times > levelRow(growth).magicCubeTimes) refuse('已达到最大铸魂等级');
    for (let forged = 0; forged < times; forged++) {
      // Each step has its own price, so it is looked up inside the loop. Two steps from soul level
      // 3 pay the costs of rows 3 and 4 and end at 5.
      player.pay(getRow('magicCubeSoulRef', growth.soulLevel, 'level').cost);
      growth.soulLevel++;
    }
    refreshHeroes(player);
  },
});

/** Counts the claimable rewards of tasks on the badges. */
export function afterRequest(player: Player): void {
  const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.SHENSHOU);
  const waiting = (tasks: readonly Task[]) =>
    tasks.filter(({ status }) => status === TaskState.TaskState_Achieved).length;
  // While the function is closed the lists are empty, which sets both badges to 0 instead of
  // leaving an old count.
  const ofBeasts = isOpen ? rows('magicCubeRef').rows.flatMap(({ refId }) => beastTasks(player, refId)) : [];
  const ofIllusions = isOpen
    ? rows('magicCubeIllusionRef').rows.flatMap(({ refId }) => illusionTasks(player, refId))
    : [];
  setBadge(player, CmdRedPointType.magicCube_reward, waiting(ofBeasts));
  setBadge(player, CmdRedPointType.magicCube_illusion_reward, waiting(ofIllusions));
}

// ---- Unlocking beasts

type Beasts = Player['records'];

/**
 * Unlocks the first beast in table order that isn't activated, and does nothing when all are. It
 * reads a record for each row, so `enter` creates the records first.
 */
function unlockNext({ CmdMagicCubeInfoVO }: Beasts): void {
  const beasts = rows('magicCubeRef').rows.map(({ refId }) => CmdMagicCubeInfoVO.get(refId));
  const next = beasts.find(({ status }) => status !== activated);
  if (next) next.status = unlocked;
}

/** The tasks of a beast. As long as it is locked, its rewards can't be claimed. */
function beastTasks(player: Player, refId: number): Task[] {
  const tasks = beastTasksIn(player, getRow('magicCubeRef', refId).activeTaskList);
  if (player.records.CmdMagicCubeInfoVO.get(refId).status !== locked) return tasks;
  // Changes copies, and hides achieved tasks from the badge count as well, since that looks for
  // another status.
  return tasks.map(task => ({ ...task, status: TaskState.TaskState_UnAccepted }));
}

// ---- Levels

/** The growth that all beasts share. Refuses the request until all of them are active. */
function growthOf({ records }: Player): Growth {
  const growth = records.CmdMagicCubePlayerInfoVO.get();
  // The shared `active` flag is checked with the beasts, so activating the last beast isn't
  // enough: `CmdMagicCubeActiveReqMsg` must have set the flag too.
  const all = [growth.active, ...records.CmdMagicCubeInfoVO.all().map(({ status }) => status)];
  return all.every(status => status === activated) ? growth : refuse('请先激活所有神兽');
}

function levelRow({ level }: Growth): RefRow<'magicCubeLevelRef'> {
  return getRow('magicCubeLevelRef', level, 'level');
}

/**
 * Repeats the conditions of `CmdMagicCubeLevelUpReqMsg` without refusing, so the two must change
 * together. The length is tested because `every` is true for an empty cost, which marks the
 * highest level.
 */
function canLevelUp(player: Player, growth: Growth): boolean {
  const { cost, playerLevel } = levelRow(growth);
  const canPay = cost.every(({ refId, number }) => player.count(refId) >= number);
  return cost.length > 0 && player.role.level >= playerLevel && canPay;
}
