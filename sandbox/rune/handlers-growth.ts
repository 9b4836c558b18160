/*
 * Consumes runes to gain better ones, and raises a single rune step by step. Merging deletes its
 * runes before the draw, so the outcome decides only what the player receives. Raising keeps the
 * record and its id but may change its kind, which is why the wearer's copy is updated afterwards.
 */
import { Currency } from '#app/enum/goods';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { findRow, rows, settingsOf } from '#sandbox/core/tables';
import { isWorn } from './handlers';
import { changed, kindOf } from './handlers-recast';

const constant = settingsOf('constantConfigRef');

const red = 6;

export default handlers({
  /** Merges runes into one of the next order. If that fails, the runes are lost. */
  CmdRuneComposeReqMsg(player, { runeUniqueId: ids }) {
    const { records, role, world } = player;
    // A repeated id counts once, so the recipe is chosen by the number of different runes.
    const runes = [...new Set(ids)].map(id => records.CmdRuneVO.get(id));
    const order = runes.length ? kindOf(runes[0]).order : 0;
    if (!runes.every(rune => kindOf(rune).order === order && !isWorn(rune))) refuse('天命材料错误');
    const recipes = rows('runeComposeRef').where('costOrder', order);
    const [recipe] = recipes?.where('composeCostCount', runes.length)?.rows ?? [];
    if (!recipe) refuse('天命材料错误');
    if (role.level < recipe.levelLimit) refuse('君主等级不足');
    player.pay(recipe.cost);
    for (const { runeUniqueId } of runes) records.CmdRuneVO.delete(runeUniqueId);
    player.gain({ refId: Currency.runeLuck, number: recipe.costOrder * runes.length });
    // The rate is in ten-thousandths: 2500 succeeds for draws 0 to 2499, a quarter of them.
    const success = world.random.below(10_000) < recipe.successRate;
    const reward = success ? { refId: recipe.targetItem, number: 1 } : kindOf(runes[0]).split;
    return { success, costUniqueId: ids, reward: player.gain(reward) };
  },

  CmdRuneFuseReqMsg(player) {
    player.pay(constant('runeFuseCost'));
    player.gain(constant('runeFuseReward'));
  },

  CmdRuneOrderLevelUpReqMsg(player, { runeUniqueId }) {
    const rune = player.records.CmdRuneVO.get(runeUniqueId);
    if (kindOf(rune).order !== red) refuse('该天命不能精炼');
    const step = findRow('runeLevelUpRef', rune.levelUpTimes + 1, 'number') ?? refuse('已精炼至最高');
    player.pay(step.cost);
    // Compared before the assignment below overwrites `runeRefId`; a step may keep the same kind,
    // and then the reward is empty.
    const isOther = rune.runeRefId !== step.refId;
    // Drops an unconfirmed recast, which was rolled for the previous kind and could otherwise
    // still be confirmed.
    Object.assign(rune, {
      runeRefId: step.refId,
      levelUpTimes: step.number,
      tempSkill: [],
      tempPropertyRefId: [],
    });
    changed(player, rune);
    const became = [{ refId: step.refId, number: 1, id: runeUniqueId }];
    return { reward: { tlCmdGoods: isOther ? became : [] } };
  },
});
