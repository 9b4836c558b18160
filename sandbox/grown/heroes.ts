/*
 * Gives the player the heroes, trains them and equips the five of the main team. Heroes are raised
 * by writing to their records, while the formation and most of the gear go through regular
 * requests by way of `ask`. Those cost nothing and are skipped when refused, so a piece that
 * doesn't fit stays unworn without an error. The place in the team also selects variants, so that
 * the heroes don't all wear the same things.
 */
import { EquipPutOnOrTakeOffType } from '#app/enum/equip';
import { FormationType } from '#app/enum/formation';
import { HeroId } from '#app/enum/hero-id';
import { GemOperation } from '#app/game/hero/gems/gem-operations';
import { SkinOperation } from '#app/game/hero/skins/skin-operations';
import { suitsHero, WeaponOperation } from '#app/game/hero/weapons/weapon-rules';
import { RunePutOnOrTakeOffType } from '#app/game/rune/rune-operations';
import { CmdLeftOrRightVO } from '#app/generated/enums';
import { BadgeOperation } from '#features/heroBadge/badge-rules';
import type { Int64 } from '#framework/proto/int64';
import type { Player } from '#sandbox/core/player';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';
import type { Hero } from '#sandbox/hero/heroes';
import type { Ask } from './free-requests';
import { progressOf, typicalPiece } from './typical-piece';

const { zhangFei, zhaoYun, guanYu, zhugeLiang, huangYueying } = HeroId;
/**
 * The order matters: the index becomes the location in the formation and the `place` that varies
 * the gear.
 */
const team = [zhangFei, guanYu, zhaoYun, zhugeLiang, huangYueying];

/** Additional stars at the highest player level: for heroes in the team, and for all others. */
const [teamStars, otherStars] = [10, 4];

/** Adds one hero of each kind, trains all of them and equips the main team. */
export function raiseHeroes(player: Player, ask: Ask): void {
  const { records } = player;
  // Heroes that the player already has are not given twice.
  const known = new Set(records.CmdMonsterVO.all().map(({ monsterRefId }) => monsterRefId));
  for (const { refId } of rows('monsterRef').rows) {
    // `monsterRef` also has rows without a rank entry. These are left out.
    const isForPlayers = !!rows('monsterRankRef').where('monsterRefId', refId);
    if (isForPlayers && !known.has(refId)) player.gain({ refId, number: 1 });
  }
  for (const hero of records.CmdMonsterVO.all()) train(player, hero);
  // `train` writes only stars, rank and level, so the heroes have to be refreshed before the
  // formation and gear build on them.
  refreshHeroes(player);

  const heroes = team.map(refId => records.CmdMonsterVO.all().find(hero => hero.monsterRefId === refId)!);
  const ids = heroes.map(({ monsterUniqueId }) => monsterUniqueId);
  // Starts from the present formation and replaces the parts given here. The player must own at
  // least one magic cube, whereas a maid and a tactical entry may be missing. Locations count from
  // 1.
  ask('CmdMonsterFormationReqMsg', {
    info: {
      ...records.CmdFormationVO.get(FormationType.main),
      magicCubeRefId: records.CmdMagicCubeInfoVO.all()[0].refId,
      maid: { maidRefId: records.CmdMaidVO.all()[0]?.refId },
      tacticalRefId: records.CmdTacticalVO.all().at(-1)?.refId,
      monsters: ids.map((monsterUniqueId, at) => ({
        monsterUniqueId,
        location: at + 1,
        playerId: player.id,
        self: true,
      })),
    },
  });
  for (const [place, id] of ids.entries()) equip(player, ask, id, place);
}

/** Raises a hero to the stars that fit the player's level, and to their maximum level and rank. */
function train(player: Player, hero: Hero): void {
  const stars = team.includes(hero.monsterRefId) ? teamStars : otherStars;
  // Adds the share of the extra stars that matches the progress. At a progress of 0.5, a team hero
  // gets 5 more and another hero 2.
  const star = getRow('monsterRef', hero.monsterRefId).initialStar + Math.round(stars * progressOf(player));
  const { levelMax, rankMax } = getRow('monsterStarRankLimitRef', star, 'monsterStarRefId');
  // Level and rank are the limits of the new star, so the star has to be settled first.
  Object.assign(hero, { star, caste: rankMax, level: levelMax });
}

/** Equips a hero of the main team with gear that fits its stars and the player's level. */
function equip(player: Player, ask: Ask, id: Int64, place: number): void {
  const progress = progressOf(player);
  const hero = () => player.records.CmdMonsterVO.get(id);
  // Returns the unique id of the new piece, which the requests below need. It works only for goods
  // that come with such an id.
  const gain = (refId: number) => player.gain({ refId, number: 1 }).tlCmdGoods![0].id!;
  const kind = getRow('monsterRef', hero().monsterRefId);

  const types = [...new Set(rows('equipmentRef').rows.map(({ type }) => type))];
  for (const type of types) {
    const pieces = rows('equipmentRef').where('type', type)!.rows;
    gain(typicalPiece(pieces, progress, ({ score }) => score)!.refId);
  }
  const operatorType = EquipPutOnOrTakeOffType.PutOn;
  // Names no pieces, so one of each type must already be in the player's possession.
  ask('CmdEquipmentOncePutOnOrTakeOffReqMsg', { operatorType, monsterUniqueId: id });
  // Tries up to 6 refinements for each type and stops at the first refusal.
  for (const type of types) ask('CmdMonsterEquipRefineLvUpReqMsg', { monsterUniqueId: id, type }, 6);

  const suits = [...new Set(rows('decorationRef').rows.map(({ suitRefId }) => suitRefId))];
  // Heroes take the suits in turn. With 3 suits, the fourth hero gets the first one again.
  const ornaments = rows('decorationRef').where('suitRefId', suits[place % suits.length])!;
  for (const type of new Set(ornaments.rows.map(({ type }) => type))) {
    const pieces = ornaments.where('type', type)!.rows;
    // Quality counts before stars as long as there are fewer than 10: quality 4 with 3 stars gives
    // 43, quality 3 with 9 stars only 39.
    const { refId } = typicalPiece(pieces, progress, ({ quality, star }) => quality * 10 + star)!;
    ask('CmdDecorationUpOrDownReqMsg', { monsterUniqueId: id, decorationId: gain(refId) });
  }

  const rune = typicalPiece(rows('runeRef').rows, progress, ({ order = 0 }) => order)!;
  for (const leftOrRight of [CmdLeftOrRightVO.left, CmdLeftOrRightVO.right]) {
    // Both sides get the same kind of rune, but each needs a piece with its own id.
    const runeUniqueId = gain(rune.refId);
    const request = { operatorType: RunePutOnOrTakeOffType.PutOn, runeUniqueId, leftOrRight };
    ask('CmdRunePutOnOrTakeOffReqMsg', { ...request, monsterUniqueId: id });
  }

  const books = rows('tacticsRef').rows;
  for (const site of settingOf('tacticsConfigRef', 'siteOpen').keys()) {
    // Spreads the books over heroes and sites. Place 1 and site 2 give 13, which is index 3 in a
    // list of 10. The remainder keeps the index inside the list.
    const { refId: tacticsRefId } = books[(place * 3 + site * 5) % books.length];
    ask('CmdMonsterTacticsOnReqMsg', { monsterId: id, site, tacticsRefId });
  }

  for (const { refId } of rows('immortalsRef').rows.filter(row => suitsHero(row, kind))) {
    const request = { operatorType: WeaponOperation.bear, immortalsUniqueId: gain(refId) };
    ask('CmdImmortalsUpOrDownReqMsg', { ...request, monsterUniqueId: id });
    // Asks for one more star on the weapon that was just gained, by its unique id.
    ask('CmdImmortalsStarUpReqMsg', { immortalsUniqueId: request.immortalsUniqueId });
  }

  for (const { site } of rows('monsterTalentSiteRef').where('monsterRefId', kind.refId)?.rows ?? []) {
    ask('CmdMonsterTalentLevelUpReqMsg', { monsterId: id, site });
    // The first and fourth hero take the first talent, the second and fifth the second, the third
    // the third. A site therefore needs at least three talents.
    const talentRefId = talentsAt(kind.refId, site)[place % 3];
    ask('CmdMonsterTalentUnlockReqMsg', { monsterId: id, site, talentRefId });
  }

  // Asks up to 20 times, but a refusal ends the series early.
  ask('CmdGemstoneSystemUpgradeReqMsg', { monsterUniqueId: id }, 20);
  const gems = rows('gemstoneRef');
  for (const location of [1, 2, 3, 4]) {
    // Where no gems have the location as their type, the choice is made among all gems.
    const family = gems.where('gemstoneType', location) ?? gems;
    const { refId } = typicalPiece(family.rows, progress, ({ level }) => level)!;
    const request = { operatorType: GemOperation.putOn, gemstoneUniqueId: gain(refId), location };
    ask('CmdGemstonePutOnOrTakeOffReqMsg', { ...request, monsterUniqueId: id });
  }

  // Each place has its own badge, so the table needs at least as many rows as the team has heroes.
  const badgeRefId = rows('badgeRef').rows[place].refId;
  player.gain({ refId: badgeRefId, number: 1 });
  ask('CmdBadgeLevelReqMsg', { badgeRefId }, 5);
  ask('CmdBadgePutOnOrTakeOffReqMsg', {
    operatorType: BadgeOperation.putOn,
    badgeRefId,
    monsterUniqueId: id,
  });

  const battleHorseUniqueId = gain(rows('battleHorseRef').rows[place].refId);
  // The horse is trained by its own id, before the hero gets it.
  ask('CmdBattleHorseLevelUpReqMsg', { uniqueId: battleHorseUniqueId }, 30);
  ask('CmdBattleHorseBattleReqMsg', { battleHorseUniqueId, monsterUniqueId: id, battle: true });

  // Takes the last skin listed for the hero. Heroes without skins are passed over.
  const skin = rows('skinRef').where('monsterRefId', kind.refId)?.rows.at(-1);
  if (skin) {
    player.gain({ refId: skin.refId, number: 1 });
    ask('CmdSkinUpOrDownReqMsg', { operatorType: SkinOperation.wear, skinRefId: skin.refId });
  }
}

/**
 * Reads the second entry of the `talent` field. The site must exist for this hero, which holds for
 * the caller because it goes through the same table.
 */
function talentsAt(monsterRefId: number, site: number): number[] {
  return rows('monsterTalentSiteRef').where('monsterRefId', monsterRefId)!.where('site', site)!.rows[0]
    .talent[1];
}
