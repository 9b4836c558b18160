/*
 * Wakes the stars of a hero and manages their extra attributes. Using up other heroes raises a
 * star by one level, and certain levels unlock a place with an attribute and a brightness. Both
 * are kept in parallel lists, where the same index means the same place. A reroll fills only the
 * temporary lists; confirming moves them into the lasting ones. The hero is refreshed after a
 * level or a confirmed reroll, but not after the reroll itself.
 */
import { AwakeLock } from '#app/game/hero/awakening/fate-stars';
import type { CmdMonsterAwake } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow, rows, settingsOf } from '#sandbox/core/tables';
import { refreshHero } from './handlers-growth';
import { type Hero, marksOf, useUpHeroes } from './heroes';
import { pickedHeroes } from './material';

const setting = settingsOf('monsterAwakeConfigRef');

export default handlers({
  /** Uses up other heroes. */
  CmdMonsterAwakeReqMsg(player, { monsterUniqueId, type, stuff }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    if (hero.star < setting('unlockMonsterStar')) refuse('武将星级不足');
    // Types count from 1, the configured list from 0.
    if (!setting('stars')[type - 1]) refuse('配置不存在');
    const known = hero.monsterAwake.find(each => each.type === type);
    // The current level is the index of the price for the next one: a star not yet woken uses
    // entry 0, one at level 2 uses entry 2. Past the end of the list, the star is at its maximum.
    const need = setting('stuff')[known?.level ?? 0] ?? refuse('已达最高等级');
    const ids = stuff.flatMap(picks => picks.monsterUniqueId);
    if (ids.includes(monsterUniqueId)) refuse('材料不足');
    const { camp } = getRow('monsterRef', hero.monsterRefId);
    // The camp comes from the table row of the hero's kind, not from the hero. This step precedes
    // newStar, so if the picked heroes are refused, no star of level 0 has been added.
    const reward = useUpHeroes(player, pickedHeroes(player, { ...need, camp }, ids));
    const star = known ?? newStar(hero, type);
    star.level++;
    unlockAttributes(player, star);
    // Depends on the sum of all star levels, so it has to follow the increase.
    hero.monsterAwakeSkillRefId = skillOf(hero);
    refreshHero(player, hero);
    return { reward };
  },

  /** Rerolls the extra attributes of a star. The player has to confirm the result. */
  CmdMonsterAwakeAttrReforgeReqMsg(player, { monsterUniqueId, type, lock }) {
    const star = wokenStar(player.records.CmdMonsterVO.get(monsterUniqueId), type);
    const { extraEffect, starType } = star;
    const keeps = (place: number, what: AwakeLock) =>
      lock.some(each => each.idx === place && each.type === what);
    // Collects one entry for each locked half of a place, so repeated locks or locks on places
    // that don't exist add nothing to the price.
    const kept = extraEffect.flatMap((_attribute, place) =>
      [AwakeLock.attribute, AwakeLock.brightness].filter(what => keeps(place, what)),
    );
    // Two places have four halves, so four locks are refused. A star without places is refused as
    // well, since both sides are 0.
    if (kept.length === 2 * extraEffect.length) refuse('请至少保留一项不锁定');
    // Each lock raises the price: with two locks, the count is 3.
    player.pay(setting('washCost'), 1 + kept.length);
    // Rolls both halves for every place; the locked ones are dropped below.
    const rolled = extraEffect.map(() => roll(player, type));
    star.tempExtraEffect = extraEffect.map((attribute, place) =>
      keeps(place, AwakeLock.attribute) ? attribute : rolled[place].attribute,
    );
    star.tempStarType = starType.map((brightness, place) =>
      keeps(place, AwakeLock.brightness) ? brightness : rolled[place].brightness,
    );
  },

  CmdMonsterAwakeAttrConfirmReqMsg(player, { monsterUniqueId, type }) {
    const hero = player.records.CmdMonsterVO.get(monsterUniqueId);
    const star = wokenStar(hero, type);
    if (!star.tempExtraEffect.length) refuse('没有可替换的属性');
    // Emptying the temporary lists makes a second confirmation fail the check above.
    Object.assign(star, {
      extraEffect: star.tempExtraEffect,
      starType: star.tempStarType,
      tempExtraEffect: [],
      tempStarType: [],
    });
    refreshHero(player, hero);
  },
});

/**
 * Takes all awakenings off the hero and returns the marks for what they used. A star of level 2
 * accounts for the first two entries of the price list. These are collected before the stars are
 * cleared.
 */
export function unequip(_player: Player, hero: Hero): Goods[] {
  const used = hero.monsterAwake.flatMap(({ level }) => setting('stuff').slice(0, level));
  Object.assign(hero, { monsterAwake: [], monsterAwakeSkillRefId: 0 });
  return marksOf(used);
}

/**
 * Adds a star at level 0, which the caller raises at once, and returns the entry from the hero's
 * own list so that the increase is stored.
 */
function newStar({ monsterAwake }: Hero, type: number): CmdMonsterAwake {
  const lists = { extraEffect: [], starType: [], tempExtraEffect: [], tempStarType: [] };
  monsterAwake.push({ type, level: 0, ...lists });
  return monsterAwake.at(-1)!;
}

function wokenStar({ monsterAwake }: Hero, type: number): CmdMonsterAwake {
  return monsterAwake.find(star => star.type === type) ?? refuse('该星命尚未觉醒');
}

/** Adds the extra attributes that a star's level unlocks. This discards an unconfirmed reroll. */
function unlockAttributes(player: Player, star: CmdMonsterAwake): void {
  const levels = setting('extraLevels');
  // Counts the thresholds reached: with 2, 4 and 6, a star of level 4 has two places. The loop
  // adds just the missing ones and keeps earlier attributes.
  const places = levels.filter(level => level <= star.level).length;
  while (star.extraEffect.length < places) {
    const { attribute, brightness } = roll(player, star.type);
    star.extraEffect.push(attribute);
    star.starType.push(brightness);
    // The temporary lists would be one place short now; confirming them would lose the new
    // attribute.
    star.tempExtraEffect = [];
    star.tempStarType = [];
  }
}

function roll({ world: { random } }: Player, type: number): { attribute: number; brightness: number } {
  const stars = setting('stars');
  const steps = setting('brightness');
  // Puts each brightness into the draw as often as its chance says: chances of 3 and 1 give 1, 1,
  // 1, 2, so brightness 1 comes up three times out of four.
  const lots = steps.flatMap(({ chance }, at) => Array.from({ length: chance }, () => at + 1));
  return { attribute: random.pick(stars[type - 1].extra).type, brightness: random.pick(lots) };
}

function skillOf({ monsterAwake }: Hero): number {
  const total = monsterAwake.reduce((sum, { level }) => sum + level, 0);
  // The last row reached wins, so the rows have to be sorted by rising level. If none is reached,
  // the skill is 0.
  const reached = rows('monsterAwakeStarSkillRef').rows.filter(({ level }) => level <= total);
  return reached.at(-1)?.skillId ?? 0;
}
