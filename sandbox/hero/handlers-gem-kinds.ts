/*
 * Creates gems and changes them: converting, merging, refining and resolving. A gem is unworn
 * while its hero id is 0. The kind of a worn gem is stored twice, in its own record and in the
 * hero's list, so conversion and refining go through changeKind, which updates both. Refining and
 * merging add 1 to the kind's id to reach the next level, so the ids of one kind's levels have to
 * follow each other.
 */
import { BAG_ITEM_TYPE } from '#app/enum/goods';
import { conversionPrice, GemConversion } from '#app/game/hero/gems/gem-operations';
import type { CmdGemstoneVO } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingsOf } from '#sandbox/core/tables';
import type { GoodsKinds } from '#sandbox/economy/goods';
import { refreshHero } from './handlers-growth';

export const setting = settingsOf('gemstoneConfigRef');

type Gem = CmdGemstoneVO;

export const goods: GoodsKinds = {
  [BAG_ITEM_TYPE.GEM]: {
    // Makes a single gem that no hero wears and returns its id.
    create({ world, records }, refId) {
      const gemstoneUniqueId = world.newId();
      const gemstoneRefId = getRow('gemstoneRef', refId).refId;
      records.CmdGemstoneVO.put({
        gemstoneRefId,
        gemstoneUniqueId,
        monsterUniqueId: 0,
        location: 0,
        new: true,
      });
      return gemstoneUniqueId;
    },
    // Worn gems don't count as owned goods.
    count: (player, refId) =>
      unwornGems(player).filter(({ gemstoneRefId }) => gemstoneRefId === refId).length,
  },
};

export default handlers({
  CmdGemstoneChangeReqMsg(player, request) {
    const { operatorType, gemstoneUniqueId, number, beforeGgemstoneRefId, afterGgemstoneRefId } = request;
    const isWorn = operatorType === GemConversion.worn;
    // Either one gem by its id, or several unworn ones of one kind. In both cases, the first gem
    // can stand for all of them in the checks below.
    const gems = isWorn
      ? [player.records.CmdGemstoneVO.get(gemstoneUniqueId)]
      : take(player, beforeGgemstoneRefId, number);
    const { level } = getRow('gemstoneRef', gems[0].gemstoneRefId);
    const isOther = gems[0].gemstoneRefId !== afterGgemstoneRefId;
    // The target has to be another kind of the same level.
    if (!isOther || getRow('gemstoneRef', afterGgemstoneRefId).level !== level) refuse('该宝石不能转换');
    // The price for this level applies per gem. Payment comes before the first change.
    player.pay(conversionPrice(setting('changeCost'), level), gems.length);
    for (const gem of gems) changeKind(player, gem, afterGgemstoneRefId);
    // A worn gem is answered with the hero's updated gems, unworn ones with a list of goods. That
    // list only reports the result, as the gems were changed in place.
    return {
      info: isWorn ? player.records.CmdMonsterVO.find(gems[0].monsterUniqueId)?.gemstone : undefined,
      reward: { tlCmdGoods: isWorn ? [] : [{ refId: afterGgemstoneRefId, number: gems.length }] },
    };
  },

  /** Merges gems of one level into one of the next level. Its kind is that of a random one of them. */
  CmdGemstoneComposeReqMsg(player, { gemstoneUniqueId: ids }) {
    // Removes repeated ids, so naming one gem twice leaves too few and fails the check of the
    // number.
    const gems = [...new Set(ids)].map(id => player.records.CmdGemstoneVO.get(id));
    if (gems.length !== setting('composeNumber')) refuse('宝石材料错误');
    const levels = gems.map(({ gemstoneRefId }) => getRow('gemstoneRef', gemstoneRefId).level);
    // All gems must share the level of the first, and none may be worn.
    const isRight = gems.every((gem, at) => levels[at] === levels[0] && !gem.monsterUniqueId);
    // Both refusals happen while the price is worked out, so before anything is paid. The current
    // level is the index of the price; a level without one is the highest.
    player.pay(
      isRight ? (setting('composeCost')[levels[0]] ?? refuse('已达最高等级')) : refuse('宝石材料错误'),
    );
    // The draw needs all the gems, so it comes before they are deleted. Two gems of one kind and
    // one of another give the first kind two chances in three.
    const { gemstoneRefId } = player.world.random.pick(gems);
    for (const gem of gems) player.records.CmdGemstoneVO.delete(gem.gemstoneUniqueId);
    return { reward: player.gain({ refId: gemstoneRefId + 1, number: 1 }) };
  },

  CmdGemstoneRefineReqMsg(player, { gemstoneUniqueId }) {
    const gem = player.records.CmdGemstoneVO.get(gemstoneUniqueId);
    const { refId, level } = getRow('gemstoneRef', gem.gemstoneRefId);
    player.pay(setting('refineCost')[level] ?? refuse('已达最高等级'));
    // The gem keeps its id and, if worn, its place on the hero.
    changeKind(player, gem, refId + 1);
    return { reward: { tlCmdGoods: [{ refId: refId + 1, number: 1, id: gemstoneUniqueId }] } };
  },

  CmdGemstoneResolveReqMsg(player, { gemstoneUniqueId }) {
    const gem = player.records.CmdGemstoneVO.get(gemstoneUniqueId);
    // A worn gem has to be taken off first; deleting it would leave its entry in the hero's list.
    if (gem.monsterUniqueId) refuse('该宝石已镶嵌');
    player.records.CmdGemstoneVO.delete(gemstoneUniqueId);
    return { rewards: player.gain(setting('resolveReward')[getRow('gemstoneRef', gem.gemstoneRefId).level]) };
  },
});

/** Gems that no hero wears. */
function unwornGems({ records }: Player): Gem[] {
  return records.CmdGemstoneVO.all().filter(({ monsterUniqueId }) => !monsterUniqueId);
}

/** Returns unworn gems of a kind. Refuses the request if there are too few. */
function take(player: Player, refId: number, number: number): Gem[] {
  const gems = unwornGems(player).filter(({ gemstoneRefId }) => gemstoneRefId === refId);
  // Refuses 0 and negative numbers too, so the caller gets at least one gem.
  return number > 0 && number <= gems.length ? gems.slice(0, number) : refuse('宝石数量不足');
}

/** Turns a gem into another kind, even if it is worn. */
function changeKind(player: Player, gem: Gem, refId: number): void {
  gem.gemstoneRefId = refId;
  if (!gem.monsterUniqueId) return;
  const hero = player.records.CmdMonsterVO.get(gem.monsterUniqueId);
  // The hero's entry is found by location and has to change before the refresh, so that the
  // refresh sees the new kind.
  const set = hero.gemstone?.tlCmdGemstoneInfo.find(({ location }) => location === gem.location);
  if (set) set.gemstoneRefId = refId;
  refreshHero(player, hero);
}
