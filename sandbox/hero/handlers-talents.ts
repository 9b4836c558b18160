/*
 * Manages the talent slots of heroes, from opening a slot to resetting it. A slot opens at level 1
 * with `talentRefId` 0, and a talent must be chosen before the slot can rise further. The sites
 * table decides which talents each level of a slot offers to a kind of hero, and both choosing and
 * levelling follow it. Resetting removes the slot as well as its talent and refunds the level
 * costs.
 */
import type { CmdMonsterTalent } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { mergeGoods } from '#app/utils/merge-goods';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { rows } from '#sandbox/core/tables';
import { refreshHero } from './handlers-growth';
import type { Hero } from './heroes';

type Talent = CmdMonsterTalent;

export default handlers({
  /** Unlocks a talent slot, or raises the talent in it. */
  CmdMonsterTalentLevelUpReqMsg(player, { monsterId, site }) {
    const hero = player.records.CmdMonsterVO.get(monsterId);
    const { star, talent: offered } = siteOf(hero, site);
    const own = hero.talent.find(each => each.site === site);
    if (!own) {
      if (hero.star < star) refuse('武将星级不足');
      // Level 0 in the cost table is the price of opening the slot.
      player.pay(costOf(site, 0)!);
      hero.talent.push({ site, talentRefId: 0, level: 1 });
      // No `refreshHero` here, as the slot is still without a talent. The refresh comes with
      // `choose`.
      return;
    }
    // A talent keeps its place in the list when it rises: the one at index 2 of `offered[1]`
    // becomes the one at index 2 of `offered[2]`.
    const place = offered[own.level].indexOf(own.talentRefId);
    if (place < 0) refuse('请先选择天赋');
    player.pay(costOf(site, own.level) ?? refuse('已达最高等级'));
    own.level++;
    own.talentRefId = offered[own.level][place];
    refreshHero(player, hero);
  },

  CmdMonsterTalentUnlockReqMsg(player, { monsterId, site, talentRefId }) {
    const hero = player.records.CmdMonsterVO.get(monsterId);
    const own = ownAt(hero, site);
    if (own.talentRefId) refuse('该天赋位已有天赋');
    choose(player, hero, own, talentRefId);
  },

  /** Replaces a talent and keeps its level. This costs as much as unlocking the slot. */
  CmdMonsterTalentReplaceReqMsg(player, { monsterId, site, talentRefId }) {
    const hero = player.records.CmdMonsterVO.get(monsterId);
    const own = ownAt(hero, site);
    if (!own.talentRefId || own.talentRefId === talentRefId) refuse('请选择其他天赋');
    player.pay(costOf(site, 0)!);
    choose(player, hero, own, talentRefId);
  },

  CmdMonsterTalentResetReqMsg(player, { monsterId, site }) {
    const hero = player.records.CmdMonsterVO.get(monsterId);
    const own = ownAt(hero, site);
    const reward = player.gain(mergeGoods(spentOn(own)));
    hero.talent = hero.talent.filter(each => each.site !== site);
    refreshHero(player, hero);
    return { reward };
  },
});

/**
 * Removes the slots entirely, so they have to be opened again. The caller pays out the returned
 * goods.
 */
export function unequip(_player: Player, hero: Hero): Goods[] {
  const back = hero.talent.flatMap(spentOn);
  hero.talent = [];
  return back;
}

/**
 * Shared by the first choice and the replacement. The talent must be on offer at the slot's
 * current level; any payment is left to the caller.
 */
function choose(player: Player, hero: Hero, own: Talent, talentRefId: number): void {
  if (!siteOf(hero, own.site).talent[own.level].includes(talentRefId)) refuse('请选择其他天赋');
  own.talentRefId = talentRefId;
  refreshHero(player, hero);
}

function siteOf({ monsterRefId }: Hero, site: number): RefRow<'monsterTalentSiteRef'> {
  const sites = rows('monsterTalentSiteRef').where('monsterRefId', monsterRefId);
  return sites?.where('site', site)?.rows[0] ?? refuse('配置不存在');
}

function ownAt({ talent }: Hero, site: number): Talent {
  return talent.find(each => each.site === site) ?? refuse('该天赋位尚未开启');
}

function costOf(site: number, level: number): Goods[] | undefined {
  return rows('monsterTalentLevelRef').where('site', site)?.where('level', level)?.rows[0]?.consume;
}

/**
 * Counts from level 0, unlike the levels of a slot, because opening it was paid too: level 3 gives
 * the costs of 0, 1 and 2.
 */
function spentOn({ site, level }: Talent): Goods[] {
  return Array.from({ length: level }, (_, at) => costOf(site, at) ?? []).flat();
}
