/*
 * Refines equipment slots through cores: it raises their level, moves them between heroes and the
 * bag, rerolls their attributes and teaches heroes skills. A core sits either in the hero's
 * `refineCoreVO` or, with `monsterUniqueId` 0, in the player's `CmdEquipRefineCoreVO` records. A
 * hero should have at most one core for each `type`, since lookups go by type. A core of level 0
 * counts as not refined: `refinedCore` refuses it and `moveToBag` drops it. Handlers that change a
 * hero finish with `refreshHero`, partly by way of `updateCore`.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { LuckyOption } from '#app/game/equip/refining/lucky-option';
import { coreKind, unlockedSkillSlots } from '#app/game/equip/refining/refine-cores';
import type { CmdEquipRefineCoreVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import { refreshHero } from '#sandbox/hero/handlers-growth';
import type { Hero } from '#sandbox/hero/heroes';

const setting = settingsOf('equipRefineConfigRef');

type Core = CmdEquipRefineCoreVO;

/**
 * Success rates are in ten-thousandths, so 10,000 is 100%.
 */
const fullRate = 10_000;

export default handlers({
  /** May fail. From a certain level on, a failure lowers the level. */
  CmdMonsterEquipRefineLvUpReqMsg(player, { monsterUniqueId, type, lucky }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    checkSlot(player, hero, type);
    const core = hero.refineCoreVO.find(each => each.type === type) ?? newCore(player, hero, type);
    // Looks up the row of the level to be reached, which holds the price and the success rate.
    // There is none above the highest level.
    const next = levelRow(type, core.level + 1) ?? refuse('已精炼至最高');
    player.pay(next.cost);
    const luckyItems = setting('luckyItems');
    // `lucky` counts from 1, and 0 means that no item is used. A number beyond the list is
    // refused.
    if (lucky) player.pay({ refId: luckyItems[lucky - 1] ?? refuse('道具错误'), number: 1 });
    // Other options add nothing to the rate. A `successRate` of 3000 becomes 4000 with `better`,
    // so 40% of the rolls succeed; `certain` adds the full 10,000, which no roll can reach.
    const bonus = { [LuckyOption.certain]: fullRate, [LuckyOption.better]: 1000 }[lucky] ?? 0;
    const success = player.world.random.below(fullRate) < next.successRate + bonus;
    if (success) {
      core.level++;
    } else if (core.level >= setting('startDownLv')) {
      // The `guarded` option reduces the loss by one level: if `failDownLv` is 1, the core keeps
      // its level.
      core.level -= setting('failDownLv') - Number(lucky === LuckyOption.guarded);
    }
    // Needed after a failure too, since a lower level can change the core's kind and its unlocked
    // attributes.
    updateCore(player, hero, core);
    return { success };
  },

  CmdMonsterEquipRefineResetReqMsg(player, { monsterUniqueId, type }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const core = refinedCore(hero, type);
    moveToBag(player, hero, core);
    refreshHero(player, hero);
    return { returnCoreId: core.uniqueId };
  },

  /** Attaches a core from the bag. The hero's previous core goes into the bag. */
  CmdMonsterEquipRefineTurnNewReqMsg(player, { monsterUniqueId, coreUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const core = player.records.CmdEquipRefineCoreVO.get(coreUniqueId);
    checkSlot(player, hero, core.type);
    const former = hero.refineCoreVO.find(({ type }) => type === core.type);
    // The former core has to leave first, or the hero would have two cores of one type.
    if (former) moveToBag(player, hero, former);
    player.records.CmdEquipRefineCoreVO.delete(coreUniqueId);
    // Stores a copy that names its new owner. The `uniqueId` stays the same in the bag and on a
    // hero.
    hero.refineCoreVO.push({ ...core, monsterUniqueId });
    refreshHero(player, hero);
  },

  /** Swaps the cores of two heroes in one slot. */
  CmdMonsterEquipRefineTurnReqMsg(player, { monsterUniqueId, type, targetMonsterUniqueId }) {
    const heroes = [monsterUniqueId, targetMonsterUniqueId].map(id => player.records.CmdMonsterVO.get(id));
    const [hero, target] = heroes;
    if (hero === target) refuse('请选择其他武将');
    for (const each of heroes) checkSlot(player, each, type);
    // Either list may be empty, in which case the swap simply moves a core from one hero to the
    // other. At least one core must be above level 0.
    const [own, others] = heroes.map(({ refineCoreVO }) => refineCoreVO.filter(core => core.type === type));
    if (![...own, ...others].some(({ level }) => level > 0)) refuse('未精炼装备无法操作');
    const give = (receiver: Hero, cores: readonly Core[]) => {
      const kept = receiver.refineCoreVO.filter(core => core.type !== type);
      const { monsterUniqueId } = receiver;
      receiver.refineCoreVO = [...kept, ...cores.map(core => ({ ...core, monsterUniqueId }))];
      refreshHero(player, receiver);
    };
    // Both lists were filtered before the first transfer, so the second one doesn't see the cores
    // that have just arrived.
    give(hero, others);
    give(target, own);
  },

  /** Rerolls the selected attributes. The player must confirm the result before it applies. */
  CmdMonsterEquipRefineAttrReforgeReqMsg(player, { monsterUniqueId, type, tempPropertyIndex }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const core = refinedCore(hero, type);
    const now = attributesOf(core);
    // The set removes duplicates, so that sending an index twice doesn't lower the price below.
    const rolled = new Set(tempPropertyIndex);
    if (!rolled.size || tempPropertyIndex.some(place => !(place in now))) refuse('请选择要洗炼的属性');
    const { refId, number } = setting('washCost');
    // Costs one unit plus one for each attribute that is kept. With 4 unlocked attributes,
    // rerolling 1 costs 4 units and rerolling all 4 costs 1.
    player.pay({ refId, number }, 1 + now.length - rolled.size);
    const kinds = rows('equipRefineAttrRef').rows;
    // Holds the complete list, including the attributes that were kept, because confirming
    // replaces `attrList` as a whole.
    core.tempAttrList = now.map((attribute, place) =>
      rolled.has(place) ? player.world.random.pick(kinds).refId : attribute,
    );
  },

  CmdMonsterEquipRefineAttrConfirmReqMsg(player, { monsterUniqueId, type }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const core = refinedCore(hero, type);
    if (!core.tempAttrList.length) refuse('没有可替换的属性');
    core.attrList = core.tempAttrList;
    core.tempAttrList = [];
    refreshHero(player, hero);
  },

  /** Teaches a random skill that the hero doesn't know yet. */
  CmdMonsterEquipRefineSkillReqMsg(player, { monsterUniqueId, level }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    // `level` is the number of the skill slot, counted from 1, and not the level of a core.
    if (level < 1 || level > unlockedSkillSlots(hero, setting('skillLevels'))) refuse('精炼总等级不足');
    const known = hero.equipRefineSkill;
    if (known.some(skill => skill.level === level)) refuse('该位置已领悟技能');
    player.pay(setting('skillCost'));
    const others = rows('equipRefineSkillInfoRef').rows.filter(
      ({ refId }) => !known.some(skill => skill.refId === refId),
    );
    known.push({ level, refId: player.world.random.pick(others).refId });
    // The new skill is appended, so sorting restores the order by slot.
    known.sort((left, right) => left.level - right.level);
    refreshHero(player, hero);
  },

  CmdMonsterEquipRefineSkillResetReqMsg(player, { monsterUniqueId, level }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const others = hero.equipRefineSkill.filter(skill => skill.level !== level);
    // An unchanged length means that the slot held no skill. This is checked before the player
    // pays.
    if (others.length === hero.equipRefineSkill.length) refuse('该位置未领悟技能');
    player.pay(setting('skillResetCost'));
    hero.equipRefineSkill = others;
    refreshHero(player, hero);
  },
});

/** Moves all cores of the hero into the bag. */
export function unequip(player: Player, hero: Hero): undefined {
  // Cores of level 0 disappear here. This function leaves `refreshHero` to others.
  for (const core of [...hero.refineCoreVO]) moveToBag(player, hero, core);
}

// ---- A hero's slots

function checkSlot(player: Player, hero: Hero, type: number): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.zhuangbeijinglian)) refuse('装备精炼尚未开启');
  const worn = hero.equipments.map(piece => getRow('equipmentRef', piece.equipmentRefId));
  const piece = worn.find(each => each.type === type) ?? refuse('请先穿戴装备');
  // Both thresholds must be met, and a piece without `precious` counts as 0.
  const isFine =
    (piece.precious ?? 0) >= setting('unlockEquipmentPrecious') &&
    piece.star >= setting('unlockEquipmentStar');
  if (!isFine) refuse('所穿装备的品质不足');
}

function newCore({ world }: Player, hero: Hero, type: number): Core {
  const { monsterUniqueId } = hero;
  const core = { refId: 0, uniqueId: world.newId(), monsterUniqueId, level: 0, type };
  hero.refineCoreVO.push({ ...core, attrList: [], tempAttrList: [] });
  // Returns the entry in the hero's list. The local `core` was copied into it, so changes to that
  // object wouldn't reach the hero.
  return hero.refineCoreVO.at(-1)!;
}

function refinedCore({ refineCoreVO }: Hero, type: number): Core {
  return refineCoreVO.find(core => core.type === type && core.level > 0) ?? refuse('未精炼装备无法操作');
}

/** Moves a core from a hero into the bag. A core of level 0 is deleted. */
function moveToBag({ records }: Player, hero: Hero, core: Core): void {
  hero.refineCoreVO = hero.refineCoreVO.filter(({ uniqueId }) => uniqueId !== core.uniqueId);
  // Rerolled attributes that weren't confirmed are lost, while `attrList` stays with the core.
  if (core.level) records.CmdEquipRefineCoreVO.put({ ...core, monsterUniqueId: 0, tempAttrList: [] });
}

function updateCore(player: Player, hero: Hero, core: Core): void {
  core.refId = coreKind(core);
  const open = attributesOf(core).length;
  // If the number of unlocked attributes has changed, a pending reroll no longer fits and is
  // discarded, so it can't be confirmed.
  if (core.tempAttrList.length !== open) core.tempAttrList = [];
  refreshHero(player, hero);
}

function levelRow(type: number, level: number): RefRow<'equipRefineRef'> | undefined {
  return rows('equipRefineRef').where('type', type)?.where('level', level)?.rows[0];
}

/** Returns the attributes that the level has unlocked. Those that were never rerolled have their initial value. */
function attributesOf({ type, level, attrList }: Core): number[] {
  const steps = rows('equipRefineRef').where('type', type)?.rows ?? [];
  // Takes the last matching row, so the table has to list levels in ascending order. If level 5
  // has effects [11] and level 10 has [11, 12], a core of level 7 gets [11].
  const open = steps.filter(step => step.level <= level && step.extraEffect.length).at(-1)?.extraEffect ?? [];
  // A missing entry or 0 falls back to the initial value: with [11, 12] unlocked and an `attrList`
  // of [21], the result is [21, 12]. Entries beyond the unlocked ones are ignored.
  return open.map((first, place) => attrList[place] || first);
}
