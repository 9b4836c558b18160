/*
 * Lets a hero carry gems in a mount that has a level, numbered slots and rolled combinations. The
 * handlers check that the action is allowed, take payment where it costs something, change the
 * mount and end in `saveMount`, which stores it and refreshes the hero. A set gem is noted twice,
 * in the mount's list and in the gem's own record, and both have to change together. Apart from
 * the upgrade that activates it, every action needs a mount of at least level 1.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { four, pair } from '#app/game/hero/gems/gem-effects';
import { GemOperation } from '#app/game/hero/gems/gem-operations';
import type { CmdAttributeInfo, CmdGemstoneSystemInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows } from '#sandbox/core/tables';
import { setting } from './handlers-gem-kinds';
import { refreshHero } from './handlers-growth';
import type { Hero } from './heroes';

type Mount = CmdGemstoneSystemInfo;
type Combination = CmdAttributeInfo;

export default handlers({
  /** Raises the level of a hero's mount. The first level activates it and rolls its combinations. */
  CmdGemstoneSystemUpgradeReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const isOpen = isFunctionOpen(player, eCARD_FUNCTION_TYPE.baoshixiangqian);
    const hasLevel = player.role.level >= setting('unlockRoleLevel');
    if (!isOpen || !hasLevel || hero.star < setting('unlockMonsterStart')) refuse('宝石系统尚未解锁');
    const mount = hero.gemstone ?? emptyMount();
    // A new mount has level 0, so the row of level 1 is its first price. Without a row for the
    // next level, the upgrade is refused.
    const [next] = levelsOf(hero).filter(({ level }) => level === mount.level + 1);
    player.pay(next?.cost ?? refuse('已达最高等级'));
    mount.level++;
    // Later levels leave the combinations alone, so an upgrade can't undo a recast.
    if (mount.level === 1) mount.tlCmdAttributeInfo = [roll(player, pair), roll(player, four)];
    return saveMount(player, hero, mount);
  },

  /** Replaces the gem in the slot. */
  CmdGemstonePutOnOrTakeOffReqMsg(player, { operatorType, gemstoneUniqueId, monsterUniqueId, location }) {
    const gem = player.records.CmdGemstoneVO.get(gemstoneUniqueId);
    const isPutOn = operatorType === GemOperation.putOn;
    // When a gem is taken out, its own record names the hero, and the one in the request is
    // ignored.
    const hero = player.records.CmdMonsterVO.get(isPutOn ? monsterUniqueId : gem.monsterUniqueId);
    const mount = mountOf(hero);
    if (!isPutOn) {
      takeOut(player, mount, gem.location);
      return saveMount(player, hero, mount);
    }
    if (gem.monsterUniqueId) refuse('该宝石已镶嵌');
    // The row's `number` is the count of open slots: with 3, locations 1 to 3 pass and 4 is
    // refused.
    const places = levelsOf(hero).find(({ level }) => level === mount.level)?.number ?? 0;
    if (location < 1 || location > places) refuse('该槽位尚未解锁');
    // Frees the slot first. Otherwise two gems would share a location, and the old one would still
    // name this hero.
    takeOut(player, mount, location);
    Object.assign(gem, { monsterUniqueId, location, new: false });
    mount.tlCmdGemstoneInfo.push({ gemstoneUniqueId, location, gemstoneRefId: gem.gemstoneRefId });
    return saveMount(player, hero, mount);
  },

  /** Rerolls the combinations. The player has to confirm the result. */
  CmdGemstoneRecastingReqMsg(player, { monsterUniqueId, number: kept }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const mount = mountOf(hero);
    // The first price is for rerolling everything, the second for keeping the combination whose
    // number is `kept`.
    player.pay(setting('recastingCost')[Number(kept > 0)]);
    // Starts from the saved combinations, not from an earlier preview, so a second reroll replaces
    // an unconfirmed one.
    mount.preview = mount.tlCmdAttributeInfo.map(combination =>
      combination.number === kept ? combination : roll(player, combination.number),
    );
    return saveMount(player, hero, mount);
  },

  CmdGemstoneRecastingAgreeReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const mount = mountOf(hero);
    if (!mount.preview.length) refuse('没有可保存的重铸结果');
    mount.tlCmdAttributeInfo = mount.preview;
    mount.preview = [];
    return saveMount(player, hero, mount);
  },

  CmdGemstoneResettingReqMsg(player, { monsterUniqueId }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    mountOf(hero);
    player.pay(setting('resettingCost'));
    const rewards = player.gain(unequip(player, hero));
    return { ...saveMount(player, hero, emptyMount()), rewards };
  },
});

/** Returns all gems to the bag and refunds the levels of the mount. */
export function unequip(player: Player, hero: Hero): readonly Goods[] {
  const mount = hero.gemstone;
  if (!mount) return [];
  for (const { location } of [...mount.tlCmdGemstoneInfo]) takeOut(player, mount, location);
  // At level 3 this refunds the costs of levels 1, 2 and 3, but nothing paid for recasting. The
  // hero isn't refreshed here, so the caller has to do that.
  const paid = levelsOf(hero).filter(({ level }) => level <= mount.level);
  hero.gemstone = emptyMount();
  return mergeGoods(paid.flatMap(({ cost }) => cost));
}

// ---- A hero's mount for gems

function emptyMount(): Mount {
  return { level: 0, tlCmdGemstoneInfo: [], tlCmdAttributeInfo: [], preview: [] };
}

/**
 * Level 0 counts as no mount, because a reset leaves an empty one behind.
 */
function mountOf({ gemstone }: Hero): Mount {
  return gemstone?.level ? gemstone : refuse('宝石系统尚未激活');
}

/** All levels of the mount for the hero's class. */
function levelsOf({ monsterRefId }: Hero): readonly RefRow<'gemstoneSystemRef'>[] {
  return rows('gemstoneSystemRef').where('type', getRow('monsterRef', monsterRefId).type)?.rows ?? [];
}

/**
 * Clears the gem's record and the mount's entry. If the slot is empty, nothing changes, so callers
 * needn't check.
 */
function takeOut({ records }: Player, mount: Mount, place: number): void {
  const set = mount.tlCmdGemstoneInfo.find(({ location }) => location === place);
  if (set) {
    Object.assign(records.CmdGemstoneVO.get(set.gemstoneUniqueId), { monsterUniqueId: 0, location: 0 });
  }
  mount.tlCmdGemstoneInfo = mount.tlCmdGemstoneInfo.filter(({ location }) => location !== place);
}

function saveMount(player: Player, hero: Hero, mount: Mount): { info: Mount } {
  hero.gemstone = mount;
  refreshHero(player, hero);
  return { info: mount };
}

/**
 * `number` limits the choice of the attribute, while the condition is drawn from all rows.
 */
function roll({ world: { random } }: Player, number: number): Combination {
  return {
    number,
    attributeRefId: random.pick(rows('gemstoneAttributeRef').where('request', number)!.rows).refId,
    conditionUniqueId: random.pick(rows('gemstoneConditionRef').rows).refId,
  };
}
