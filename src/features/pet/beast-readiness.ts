/*
 * Works out whether beasts can be raised, from the cached player record, the reference tables and
 * the bag. For levels, skills and refining, the checks go from sleeping beasts over level limits
 * to the price, and the first obstacle decides the answer. The results serve both the red dots and
 * the buttons, which show the tip when a step isn't possible. The methods only read state, so they
 * can be called as often as needed.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { notReady, type Readiness, ready } from '#app/game/hero/growth/readiness';
import { CmdMagicCubeStatus } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';

const { activated } = CmdMagicCubeStatus;

/** `activeType` of illusions that are activated with mana. */
const byMana = 2;
/**
 * `type` of the skill effects that `getOtherSkillInfos` leaves out.
 */
const ownSkill = 1;

type SkillEffect = RefRow<'magicCubeSkillExtraEffectRef'>;

/** Checks whether beasts can be raised in each way. Each method returns a tip if not. */
export class BeastReadiness extends ModelBehavior {
  /** Beasts share one level and can be raised once all of them are awake. */
  getLevelUp(): Readiness {
    // No tip is given here, whereas skills and refining ask the player to wake all beasts first.
    if (areAsleep()) return notReady();
    const beasts = DI.CacheMgr.getCmdMagicCubePlayerInfoVO();
    if (!beasts) return notReady('无神兽信息');
    // A level's row holds the price of leaving that level. A row without a price, or no row at
    // all, therefore means that the highest level has been reached.
    const { playerLevel = 0, cost } = levelRow(beasts.level) ?? {};
    if ((DI.CacheMgr.getCmdPlayer()?.level ?? 0) < playerLevel) return notReady(FW.G_W('等级不足'));
    return cost?.length ? payable(cost) : notReady(FW.G_W('已达到最大等级'));
  }

  getSkillLevelUp(): Readiness {
    if (areAsleep()) return notReady(FW.G_W(wakeFirst));
    const beasts = DI.CacheMgr.getCmdMagicCubePlayerInfoVO();
    if (!beasts) return notReady('无神兽信息');
    const levels = DI.Ref.RefMgrmagicCubeSkillRef.getRefAll();
    // The table has a row for each skill level, so with 10 rows level 10 is the highest. The index
    // below relies on the rows being sorted from level 1 upwards.
    const isHighest = beasts.skillLevel >= levels.length;
    // At the highest level the requirement drops to 1, so that the next check passes and the
    // player gets the tip about the maximum instead of none.
    const needLevel = isHighest ? 1 : (levels[beasts.skillLevel - 1]?.needLevel ?? 1);
    if (beasts.level < needLevel) return notReady();
    if (isHighest) return notReady(FW.G_W('已达到最大技能等级'));
    return payable(DI.Ref.RefMgrmagicCubeSkillRef.getRef('level', beasts.skillLevel)?.cost);
  }

  getRefineLevelUp(): Readiness {
    if (areAsleep()) return notReady(FW.G_W(wakeFirst));
    const beasts = DI.CacheMgr.getCmdMagicCubePlayerInfoVO();
    if (!beasts) return notReady('无神兽信息');
    const { RefMgrmagicCubeRefineRef } = DI.Ref;
    const refining = RefMgrmagicCubeRefineRef.getRef('level', beasts.refineLevel);
    if (!refining) return notReady('无配置信息');
    // The next row tells which beast level the step requires, while the price is taken from the
    // current row. Refining from 4 to 5 checks row 5 and pays the cost of row 4.
    const next = RefMgrmagicCubeRefineRef.getRef('level', beasts.refineLevel + 1);
    if (!next || beasts.level < next.magicCubeLevel) return notReady(FW.G_W('已达到最大精炼等级'));
    return payable(refining.cost);
  }

  /** Souls can be forged while beasts are still asleep. */
  getSoulLvUp(): Readiness {
    const beasts = DI.CacheMgr.getCmdMagicCubePlayerInfoVO();
    if (!beasts) return notReady('无神兽信息');
    const { RefMgrmagicCubeSoulRef } = DI.Ref;
    const highest = RefMgrmagicCubeSoulRef.getRefAll().at(-1)?.level ?? 0;
    // The limit grows with the beasts' level: if the table ends at 100 but the level's
    // `magicCubeTimes` is 30, souls stop at 30. A missing level row gives 0 and refuses the step.
    const most = Math.min(highest, levelRow(beasts.level)?.magicCubeTimes ?? 0);
    if (beasts.soulLevel >= most) return notReady(FW.G_W('已达到最大铸魂等级'));
    // The item comes from the row of level 1 but the amount from the current level, which relies
    // on all levels costing the same item.
    const soul = this.getSoulItemId();
    const price = RefMgrmagicCubeSoulRef.getRef('level', beasts.soulLevel)?.cost[0];
    if (price && DI.ModelMgr.ModelBag.getBagItemNum(soul) >= price.number) return ready();
    return notReady(`${FW.G_W(DI.Ref.getItemNameById(soul))}${FW.G_W('不足')}`);
  }

  /** Returns the id of the item that souls are forged from. */
  getSoulItemId(): number {
    return DI.Ref.RefMgrmagicCubeSoulRef.getRef('level', 1)?.cost[0]?.refId ?? 0;
  }

  /** Returns whether an illusion can be activated or raised. */
  getMagicLevelUp(): Readiness {
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.SHENSHOU, false)) return notReady();
    const mana = DI.CacheMgr.getCmdPlayer()?.magicCubeMana ?? 0;
    let tip = '';
    // The first illusion that can be activated or raised ends the search, so later ones aren't
    // looked at.
    for (const { refId, activeType, exp } of DI.Ref.RefMgrmagicCubeIllusionRef.getRefAll()) {
      const isActive = DI.CacheMgr.getCmdMagicCubeIllusionVO(refId)?.status === activated;
      if (!isActive && activeType === byMana && mana >= exp) return ready();
      const raising = this.getMagicLevelUpById(refId);
      if (raising.num) return raising;
      // An illusion without a tip keeps the earlier one. If nothing is possible, the last tip
      // found is returned.
      tip = raising.tip || tip;
    }
    return notReady(tip);
  }

  getMagicLevelUpById(refId: number): Readiness {
    const illusion = DI.CacheMgr.getCmdMagicCubeIllusionVO(refId);
    if (illusion?.status !== activated) return notReady();
    // A level of 0 on an activated illusion is treated as level 1, so that its row can be found.
    const level = illusion.level || 1;
    const levels = DI.Ref.RefMgrmagicCubeIllusionLevelRef;
    // Whether a next row exists decides if the maximum is reached, but the price comes from the
    // current row: going from 3 to 4 looks for row 4 and pays the cost of row 3.
    if (!levels.getRef(['id', 'level'], refId, level + 1)) return notReady(FW.G_W('已达到最大等级'));
    return payable(levels.getRef(['id', 'level'], refId, level)?.cost);
  }

  /** Returns the extra effects that a beast's skill gains at certain levels. */
  getOtherSkillInfos(refId: number): readonly SkillEffect[] {
    const effects = DI.Ref.RefMgrmagicCubeSkillExtraEffectRef.getTlRef('magicCubeRef', refId);
    return effects.filter(({ type }) => type !== ownSkill);
  }
}

/**
 * Declared after the class that uses it, which works because the methods read it only when they
 * are called.
 */
const wakeFirst = '请先激活所有神兽';

function areAsleep(): boolean {
  // One beast below `activated` is enough to hold back all of them. An empty list counts as awake,
  // since `some` is `false` for it.
  return DI.CacheMgr.getTlCmdMagicCubeInfoVO().some(({ status }) => status < activated);
}

function levelRow(level: number): RefRow<'magicCubeLevelRef'> | undefined {
  return DI.Ref.RefMgrmagicCubeLevelRef.getRef('level', level);
}

function payable(cost: readonly Goods[] | undefined): Readiness {
  return DI.ModelMgr.ModelBag.checkGoodsEnough(cost) ? ready() : notReady(FW.G_W('升级所需资源不足'));
}
