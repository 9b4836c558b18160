/*
 * Lets players wear, earn and level up looks such as titles and bubbles. Looks also enter as goods
 * through `goods`, and `taskProgress` measures conditions that can earn them. After a request,
 * earned looks are granted first; then each kind that is worn is checked, and a look that is no
 * longer owned gives way to the usual one.
 */
import { ORNAMENT_TYPE } from '#app/enum/ornament';
import { CmdGenderEnum, TaskState } from '#app/generated/enums';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import { giveLook, lookKinds, ownsLook, titleLevel, wear, wornLook } from '#sandbox/people/looks';
import type { TaskProgress } from '#sandbox/task/progress';
import { taskOf } from '#sandbox/task/tasks';

const [youngLord, youngLady] = [330001, 330004];
const plainBubble = 350001;

export const goods: GoodsKinds = {
  ORNAMENT: {
    count: (player, refId) => (ownsLook(player, refId) ? 1 : 0),
    change: (player, refId, times) => (times > 0 ? giveLook(player, refId, times) : refuse('该装饰不能消耗')),
  },
};

export const taskProgress: TaskProgress = {
  // Progress is 1 or 0, so one hero with the wanted id is enough and further copies add nothing.
  // The condition is converted to a number to match the ids of the records.
  ownsHero: ({ records }, { condition }) =>
    records.CmdMonsterVO.all().some(({ monsterRefId }) => monsterRefId === Number(condition)) ? 1 : 0,
  vipLevel: ({ role }) => role.vipLevel,
};

export default handlers({
  CmdOrnamentSetReqMsg(player, { refId, type }) {
    // The type comes from the request, so it is compared with the table before `wear` uses it as
    // the slot.
    if (getRow('ornamentRef', refId).type !== type) refuse('装饰类型错误');
    if (!ownsLook(player, refId)) refuse('未获得');
    wear(player, type, refId);
    refreshHeroes(player);
  },

  CmdOrnamentInfoReqMsg(player, { refId }) {
    const { condition = 0, type = '' } = getRow('ornamentRef', refId).obtainMethod ?? {};
    const { progress = 0, status = TaskState.TaskState_Accepted } = conditionOf(player, refId) ?? {};
    // An owned look is shown as achieved even if its condition no longer holds, for example after
    // the hero it asks for is gone.
    const isReached = ownsLook(player, refId) || status === TaskState.TaskState_Achieved;
    const shown = isReached ? TaskState.TaskState_Achieved : TaskState.TaskState_Accepted;
    return { CmdConditionVO: [{ type, condition, subCondition: 0, status: shown, progress }] };
  },

  CmdOrnamentLevelUpReqMsg(player, { refId }) {
    if (!ownsLook(player, refId)) refuse('未获得');
    const title = player.records.CmdOrnamentVO.get(refId);
    // The price is in the row of the level to be reached: a title at level 2 pays what row 3 asks.
    // Without such a row, the title is at its highest level.
    const next = titleLevel(refId, title.level + 1) ?? refuse('已满级');
    player.pay(next.consume);
    title.level++;
    refreshHeroes(player);
  },
});

/** Gives the player looks whose conditions are met, and replaces expired ones with the default. */
export function afterRequest(player: Player): void {
  // Runs before the check below, so that looks earned by this request already count as owned
  // there.
  grantEarnedLooks(player);
  let hasChanged = false;
  for (const kind of lookKinds) {
    const worn = wornLook(player, kind);
    const look = ownsLook(player, worn) ? worn : usualLook(player, kind);
    wear(player, kind, look);
    // Heroes are refreshed only if some kind was replaced, not after each request.
    hasChanged ||= look !== worn;
  }
  if (hasChanged) refreshHeroes(player);
}

function grantEarnedLooks(player: Player): void {
  for (const { refId } of rows('ornamentRef').rows) {
    // Kept as a function so that progress is worked out only for looks without a record. Those
    // with a record are skipped, so a look isn't granted again at each request.
    const isEarned = () => conditionOf(player, refId)?.status === TaskState.TaskState_Achieved;
    if (!player.records.CmdOrnamentVO.find(refId) && isEarned()) giveLook(player, refId);
  }
}

/** Progress towards a look. `undefined` if the look can't be earned. */
function conditionOf(player: Player, refId: number) {
  const { obtainMethod } = getRow('ornamentRef', refId);
  return obtainMethod && taskOf(player, refId, obtainMethod);
}

/**
 * The default look depends on gender for heads and styles. Kinds without a default get 0.
 */
function usualLook({ role: { gender } }: Player, kind: ORNAMENT_TYPE): number {
  const isLady = gender === CmdGenderEnum.FEMALE;
  if (kind === ORNAMENT_TYPE.head) return isLady ? 310002 : 310001;
  if (kind === ORNAMENT_TYPE.style) return isLady ? youngLady : youngLord;
  return kind === ORNAMENT_TYPE.talk ? plainBubble : 0;
}
