/*
 * Manages illusions, the looks that beasts can wear: how they are activated, levelled, worn and
 * ended. Finished tasks, mana and received goods all activate through `awaken`, which also sets
 * the end time. `endIllusions` is the way back: it locks illusions whose time is over and takes
 * them off the beasts, both when a player enters and after requests.
 */
import { BAG_ITEM_TYPE, Currency, ITEM_USE_TYPE } from '#app/enum/goods';
import { CmdMagicCubeStatus } from '#app/generated/enums';
import type { CmdMagicCubeIllusionVO } from '#app/generated/messages';
import { secondsPerDay } from '#sandbox/core/durations';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import type { Task } from '#sandbox/task/tasks';
import { beastTasksIn, isFinished, takeBeastReward } from './tasks';

const { locked, activated } = CmdMagicCubeStatus;

/** `activeType` of illusions that are bought with mana. */
const byMana = 2;

/**
 * Adds records just for rows that have none, so illusions added to the table later reach existing
 * players, while known ones keep their level and status.
 */
export function enter(player: Player): void {
  const { CmdMagicCubeIllusionVO } = player.records;
  for (const { refId } of rows('magicCubeIllusionRef').rows) {
    if (!CmdMagicCubeIllusionVO.find(refId)) CmdMagicCubeIllusionVO.put({ refId, level: 1, status: locked });
  }
  endIllusions(player);
}

export default handlers({
  CmdMagicCubeIllusionTaskReqMsg: (player, { refId }) => ({ vo: illusionTasks(player, refId) }),

  CmdMagicCubeIllusionTaskRewardReqMsg(player, { refId, taskRefId }) {
    const item = takeBeastReward(player, illusionTasks(player, refId), taskRefId);
    // Reads the tasks again after the claim, so that the one just claimed counts. The illusion
    // awakens with the last claimed reward, not when the last task is achieved.
    if (illusionTasks(player, refId).every(isFinished)) awaken(player, refId);
    return { item };
  },

  CmdMagicCubeIllusionLevelUpReqMsg(player, { refId }) {
    const illusion = activeIllusion(player, refId);
    const steps = rows('magicCubeIllusionLevelRef').where('id', refId);
    // The row of the current level holds the price of the next one. A missing row or an empty cost
    // means that there is no next level.
    const cost = steps?.where('level', illusion.level)?.rows[0]?.cost ?? [];
    if (!cost.length) refuse('已达到最大等级');
    player.pay(cost);
    illusion.level++;
    refreshHeroes(player);
  },

  /** Puts an illusion on a beast, and takes it off any other. */
  CmdMagicCubeIllusionReplaceReqMsg(player, { magicCubeRefId, magicCubeIllusionRefId: worn }) {
    const beast = player.records.CmdMagicCubeInfoVO.get(magicCubeRefId);
    // An id of 0 skips the checks and simply leaves the beast without an illusion.
    if (worn) {
      if (beast.status !== activated) refuse('请先激活当前神兽');
      activeIllusion(player, worn);
      // Has to come before the assignment below: afterwards it would also clear the beast that is
      // just being dressed.
      takeOff(player, worn);
    }
    beast.magicCubeIllusionRefId = worn;
  },

  CmdMagicCubeIllusionExpReqMsg(player, { refId, number }) {
    const { useType, effect = [] } = getRow('itemRef_2', refId);
    if (useType !== ITEM_USE_TYPE.SMELT || number < 1) refuse('该道具不能熔炼');
    player.pay({ refId, number: 1 }, number);
    player.gain(effect, number);
  },
});

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.PET_MAGIC]: {
    // An illusion counts as one item while it is active, and as none when it is locked or has
    // ended.
    count: ({ records }, refId) => Number(records.CmdMagicCubeIllusionVO.find(refId)?.status === activated),
    /** Gives the player an illusion. Further copies extend its time, or are converted into mana if it is permanent. */
    change(player, refId, difference) {
      if (difference < 1) refuse('幻化不可消耗');
      const { days = 0, exp } = getRow('magicCubeIllusionRef', refId);
      const illusion = player.records.CmdMagicCubeIllusionVO.find(refId);
      // Must be worked out before `awaken` changes the status. Three copies of a locked 7-day
      // illusion start it with 7 days and leave 2 copies, which add 14 more. If it is active
      // already, all three extend it, by 21 days. For a permanent one, the copies left over become
      // `exp` mana each.
      const more = illusion?.status === activated ? difference : difference - 1;
      awaken(player, refId);
      if (days) player.records.CmdMagicCubeIllusionVO.get(refId).endTime += more * days * secondsPerDay;
      else player.gain({ refId: Currency.beastMana, number: exp }, more);
    },
  },
};

export function afterRequest(player: Player): void {
  endIllusions(player);
}

export function illusionTasks(player: Player, refId: number): Task[] {
  return beastTasksIn(player, getRow('magicCubeIllusionRef', refId).activeTaskList);
}

export function awakenIllusion(player: Player, refId: number): void {
  const { activeType, exp } = getRow('magicCubeIllusionRef', refId);
  if (activeType !== byMana) refuse('需完成幻化任务');
  // Checked before the payment, because `awaken` does nothing for an active illusion and the mana
  // would be spent for no gain.
  if (player.records.CmdMagicCubeIllusionVO.get(refId).status === activated) refuse('已经激活');
  player.pay({ refId: Currency.beastMana, number: exp });
  awaken(player, refId);
}

/** Activates an illusion. Does nothing if it is active already. */
export function awaken(player: Player, refId: number): void {
  const { days = 0 } = getRow('magicCubeIllusionRef', refId);
  const { CmdMagicCubeIllusionVO } = player.records;
  const illusion = CmdMagicCubeIllusionVO.find(refId) ?? CmdMagicCubeIllusionVO.put({ refId, level: 1 });
  if (illusion.status === activated) return;
  illusion.status = activated;
  // Stays 0 for a permanent illusion, which `endIllusions` takes as having no end.
  illusion.endTime = days && player.world.seconds + days * secondsPerDay;
  refreshHeroes(player);
}

/**
 * Locks illusions whose end time is reached, including those that end at this very second. The
 * level is kept, so an illusion that is activated again continues from it. Heroes are refreshed
 * once at the end, however many illusions ended.
 */
function endIllusions(player: Player): void {
  const { world, records } = player;
  const ended = records.CmdMagicCubeIllusionVO.all().filter(
    ({ status, endTime }) => status === activated && endTime && endTime <= world.seconds,
  );
  for (const illusion of ended) {
    illusion.status = locked;
    illusion.endTime = 0;
    takeOff(player, illusion.refId);
  }
  if (ended.length) refreshHeroes(player);
}

function takeOff({ records }: Player, refId: number): void {
  for (const beast of records.CmdMagicCubeInfoVO.all()) {
    if (beast.magicCubeIllusionRefId === refId) beast.magicCubeIllusionRefId = 0;
  }
}

/**
 * Gets an illusion or refuses the request if it isn't active. Some callers use it for the refusal
 * alone.
 */
function activeIllusion({ records }: Player, refId: number): CmdMagicCubeIllusionVO {
  const illusion = records.CmdMagicCubeIllusionVO.get(refId);
  return illusion.status === activated ? illusion : refuse('该幻化尚未激活');
}
