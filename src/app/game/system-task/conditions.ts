import { DI } from '#app/controller/di';
import { PLAYER_RES } from '#app/enum/goods';
import type { Condition } from '#app/ref/row-shapes';

/** The player's value for a condition, and the text to show until it is high enough. */
interface Progress {
  readonly reached: number;
  readonly lockText: string;
}

/** Required level of functions that are still in development. */
const unreachableLevel = 999;

export const inDevelopment: Condition = { type: 'res', subType: PLAYER_RES.LEVEL, value: unreachableLevel };

/** Conditions of type `pack` are missing here: `PerfectGift` checks them. */
const progressOf: { readonly [Type in Condition['type']]?: (condition: Condition) => Progress | undefined } =
  {
    res({ subType, value }) {
      const { level = 0, vipLevel = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
      if (subType === PLAYER_RES.VIP_LEVEL) return { reached: vipLevel, lockText: `VIP ${value}级解锁` };
      if (subType !== PLAYER_RES.LEVEL) return undefined;
      return {
        reached: level,
        lockText: value >= unreachableLevel ? '功能研发中,敬请期待' : `${value}级解锁`,
      };
    },

    monsterLevel: ({ value }) => ({
      reached: Math.max(0, ...DI.CacheMgr.getTlCmdHero().map(({ level }) => level)),
      lockText: `武将等级 ${value}级解锁`,
    }),

    firstPassMainStage: ({ value }) => ({
      reached: DI.ModelMgr.ModelStage.getCurrentStageRefId() ?? 0,
      lockText: `通关${DI.Ref.getStageRefByRefId(value)?.stageName ?? ''}章节后解锁`,
    }),

    climbTower: ({ value }) => ({
      reached: DI.ModelMgr.ModelTower.getMyFloor() ?? 0,
      lockText: `通关 通天塔【第${value}层】后解锁`,
    }),

    trialTowerStar: ({ value }) => ({
      reached: DI.CacheMgr.getCmdTrialTowerInfoVO()?.totalStar ?? 0,
      lockText: `试练塔星数达到${value}后解锁`,
    }),
  };

/** Result of checking a condition. */
interface CheckedCondition {
  readonly isMet: boolean;
  readonly lockText: string;
}

/** Checks all conditions. Skips those of unknown types. */
export function checkEach(conditions: readonly Condition[]): CheckedCondition[] {
  return conditions.flatMap(condition => {
    const progress = progressOf[condition.type]?.(condition);
    return progress ? { isMet: progress.reached >= condition.value, lockText: progress.lockText } : [];
  });
}
