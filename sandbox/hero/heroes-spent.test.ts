/*
 * Plays random star-ups, swaps and recyclings against the sandbox and checks that the player's
 * wealth changes exactly as the tables demand. Wealth is a list of five amounts, the four
 * `paidGoods` and then souls, summed over the bag and everything invested in heroes. Each entry of
 * `attempts` prepares a request together with its expected loss, or gives up when no suitable
 * heroes exist. The test measures wealth before and after, and expects a refused request to change
 * nothing.
 */
import { expect, test } from 'vitest';
import { Currency, Item } from '#app/enum/goods';
import { meetsNeed, slotsOf } from '#app/game/hero/growth/star-up-slots';
import { heroesInTeams } from '#app/game/hero/teams/heroes-in-teams';
import type { Goods } from '#app/ref/row-shapes';
import { Random } from '#sandbox/core/random';
import { Refusal } from '#sandbox/core/refusal';
import { rulesOf } from '#sandbox/core/rules-of';
import { getRow, rows } from '#sandbox/core/tables';
import { enterAsNewRole } from '#sandbox/core/test-client';
import { createHero, type Hero } from './heroes';

const { gold, heroExperience, heroSouls } = Currency;
const { ascensionPill, rebirthStone } = Item;
const paidGoods = [gold, heroExperience, ascensionPill, rebirthStone];
/** Marks that used heroes leave, by star. */
const marks: Record<number, number> = { 3: Item.markOf3Stars, 4: Item.markOf4Stars, 5: Item.markOf5Stars };

/**
 * The fixed seed makes the test's own choices the same on each run, so a failure can be repeated.
 */
const random = new Random(7);
const client = enterAsNewRole({ rules: await rulesOf('transformation') });
const { player } = client;
const { CmdMonsterVO: heroes, CmdFormationVO: teams } = player.records;

// ---- Expected values from the tables

const kindOf = ({ monsterRefId }: Pick<Hero, 'monsterRefId'>) => getRow('monsterRef', monsterRefId);
const starRows = (hero: Hero) => rows('monsterStarStuffRef').where('monsterRefId', hero.monsterRefId)!.rows;
/**
 * A hero that starts with 3 stars and now has 6 counts the rows of stars 4, 5 and 6.
 */
const gainedStars = (hero: Hero) =>
  starRows(hero).filter(({ star }) => star > kindOf(hero).initialStar && star <= hero.star);
const amountIn = (goods: readonly Goods[], refId: number) =>
  goods.reduce((sum, each) => sum + (each.refId === refId ? each.number : 0), 0);
const soulsOfMark = (star: number) => getRow('itemRef_2', marks[star]).effect![0].number;

/**
 * A hero of level 4 counts the rows below 4. Ranks are left out, as `recruit` sets only levels and
 * stars.
 */
function spentOn(hero: Hero): Goods[] {
  const levels = rows('monsterExpRef').rows.filter(({ monsterLevel }) => monsterLevel < hero.level);
  return [...levels, ...gainedStars(hero)].flatMap(({ cost }) => cost);
}

/** Souls contained in a hero: its own, and those of all heroes used for its stars. */
function soulsIn(hero: Hero): number {
  const own = getRow('monsterSplitRef', kindOf(hero).initialStar, 'star').split[0].number;
  const used = gainedStars(hero).flatMap(slotsOf);
  // A slot for two heroes of 5 stars adds twice the souls of the mark for 5 stars.
  return used.reduce((sum, { star, number }) => sum + number * soulsOfMark(star), own);
}

/** Paid goods contained in heroes, in the order of `paidGoods`, and their souls. */
function worthOf(of: readonly Hero[]): number[] {
  const spent = of.flatMap(spentOn);
  return [
    ...paidGoods.map(refId => amountIn(spent, refId)),
    of.reduce((sum, hero) => sum + soulsIn(hero), 0),
  ];
}

/** Amounts of these goods and souls in the player's bag and heroes together. */
function wealth(): number[] {
  // Marks are converted into souls, so that receiving marks in place of used heroes doesn't look
  // like a loss.
  const ofMarks = [3, 4, 5].reduce((sum, star) => sum + player.count(marks[star]) * soulsOfMark(star), 0);
  const owned = [...paidGoods.map(refId => player.count(refId)), player.count(heroSouls) + ofMarks];
  return worthOf(heroes.all()).map((worth, at) => worth + owned[at]);
}

// ---- Actions to try

interface Attempt {
  /**
   * These heroes must be gone after success and still exist after a refusal.
   */
  used: readonly Hero[];
  /** Expected loss of goods and souls. */
  lost: readonly number[];
  run(): unknown;
}

const minus = (left: readonly number[], right: readonly number[]) =>
  left.map((value, at) => value - right[at]);
/**
 * Draws heroes without repetition by sorting them on random keys. The result is shorter than
 * `number` if `from` has too few, so callers must allow for that.
 */
const some = (from: readonly Hero[], number: number) =>
  from
    .map(hero => ({ hero, at: random.below(1_000_000) }))
    .sort((left, right) => left.at - right.at)
    .slice(0, number)
    .map(({ hero }) => hero);
const idsOf = (of: readonly Hero[]) => of.map(({ monsterUniqueId }) => monsterUniqueId);

const attempts: Record<string, () => Attempt | undefined> = {
  /** The hero's star absorbs the cost and the souls of the used heroes. The costs of their own stars are lost. */
  starUp() {
    const [hero] = some(heroes.all(), 1);
    const row = starRows(hero).find(({ star }) => star === hero.star + 1);
    if (!row) return undefined;
    // Shrinks with each slot that is filled, so that no hero is picked for two slots.
    const left = heroes.all().filter(other => other !== hero);
    const picks = slotsOf(row).map(place => {
      const picked = some(
        left.filter(other => meetsNeed(place, other, kindOf(other).camp)),
        place.number,
      );
      for (const each of picked) left.splice(left.indexOf(each), 1);
      // Key 0 marks the main slot. The others count from 1 but are sent from 0, so key 2 becomes
      // index 1; `Math.max` keeps key 0 from becoming -1.
      return { ...place, picked, index: Math.max(place.key - 1, 0), monsterUniqueId: idsOf(picked) };
    });
    if (picks.some(({ picked, number }) => picked.length < number)) return undefined;
    const used = picks.flatMap(({ picked }) => picked);
    // Copies at level 1 leave out the level costs, which the player gets back. Only what was spent
    // on the stars is lost.
    const starCosts = worthOf(used.map(each => ({ ...each, level: 1 })));
    const request = {
      monsterUniqueId: hero.monsterUniqueId,
      mainStuff: picks.filter(({ key }) => !key),
      stuff: picks.filter(({ key }) => key),
    };
    return {
      used,
      // The souls are now in the hero.
      lost: [...starCosts.slice(0, -1), 0],
      run: () => client.ask('CmdMonsterStarUpReqMsg', request),
    };
  },

  /** Loses the stones and the used heroes, except for what their levels have cost. */
  swap() {
    const [hero] = some(
      heroes.all().filter(({ star }) => star > 5),
      1,
    );
    if (!hero) return undefined;
    const { displaceMainNum, displaceConsume } = getRow('monsterDisplaceFallRef', hero.star, 'star');
    const [target] = some(
      heroes.all().filter(({ star }) => star === 5),
      1,
    );
    if (!target) return undefined;
    const alike = heroes
      .all()
      .filter(({ star, monsterRefId }) => star === 5 && monsterRefId === target.monsterRefId);
    // May hold fewer than `displaceMainNum` heroes. The request is sent all the same, and if it is
    // refused, the test expects no loss.
    const used = some(alike, displaceMainNum);
    const { monsterRefId } = target;
    // Everything that goes into the swap: the used heroes without their refunded levels, and the
    // hero in its old kind.
    const gone = worthOf([...used.map(each => ({ ...each, level: 1 })), hero]);
    // The hero keeps its level and stars but is now valued by the tables of the new kind. The
    // difference is the loss.
    const lost = minus(gone, worthOf([{ ...hero, monsterRefId }]));
    lost[paidGoods.indexOf(rebirthStone)] += displaceConsume[0].number;
    const targetMonsterUniqueId = idsOf(used);
    const request = { monsterUniqueId: hero.monsterUniqueId, targetMonsterUniqueId, monsterId: monsterRefId };
    return { used, lost, run: () => client.ask('CmdMonsterDisplaceReqMsg', request) };
  },

  /** Loses nothing, and the player receives the goods of the preview. */
  recycle() {
    const used = some(heroes.all(), 1 + random.below(2));
    const request = { monsterUniqueId: idsOf(used) };
    return {
      used,
      lost: [0, 0, 0, 0, 0],
      run() {
        // The preview has to come first, because the heroes no longer exist after the split.
        const promised = client.ask('CmdMonsterSplitPreviewReqMsg', request).splitResult;
        expect(client.ask('CmdMonsterSplitReqMsg', request).reward).toEqual(promised);
      },
    };
  },
};

// ---- A thousand random actions

/** Only a few kinds, so that the player often has several heroes of one. */
const kinds = [...new Set(rows('monsterStarStuffRef').rows.map(row => row.monsterRefId))].slice(0, 8);
/**
 * Heroes that are locked or in a team, which no action may use up.
 */
const isKept = (hero: Hero) => hero.isLock || heroesInTeams(teams.all(), player.id).has(hero.monsterUniqueId);

/** Refills the player's heroes and locks some at random. */
function recruit(): void {
  while (heroes.size < 30) {
    const hero = createHero(player, random.pick(kinds));
    // Levels and stars are set directly and cost nothing. This doesn't disturb the sums, since
    // wealth is measured only after recruiting.
    hero.level = 1 + random.below(30);
    // One new hero in eight gets 6 to 9 stars. A swap needs a hero above 5 stars, which star-ups
    // alone would rarely supply.
    if (!random.below(8)) hero.star = 6 + random.below(4);
  }
  // Locks are drawn anew for all heroes in each round, so a hero locked now may be free in the
  // next.
  for (const hero of heroes.all()) hero.isLock = !random.below(10);
  client.world.flush();
}

test('Random actions with heroes lose exactly what the tables say, and never use up locked heroes or those in teams', () => {
  player.gain(paidGoods.map(refId => ({ refId, number: refId === gold ? 10 ** 12 : 10 ** 9 })));
  const done: Record<string, number> = { starUp: 0, swap: 0, recycle: 0 };
  for (let times = 0; times < 1000; times++) {
    recruit();
    const name = random.pick(Object.keys(attempts));
    const attempt = attempts[name]();
    if (!attempt) continue;
    const before = wealth();
    const keepsSomebody = attempt.used.some(isKept);
    let refusal: unknown;
    try {
      attempt.run();
    } catch (error) {
      // Only refusals are a valid outcome; other errors make the test fail.
      if (!(error instanceof Refusal)) throw error;
      refusal = error.message;
    }
    const lost = refusal ? before.map(() => 0) : attempt.lost;
    expect({ name, refusal, wealth: wealth() }).toEqual({ name, refusal, wealth: minus(before, lost) });
    // Each used hero must exist exactly when the request was refused. This catches heroes that
    // survive a success or vanish in a refusal.
    expect(attempt.used.every(({ monsterUniqueId }) => !!heroes.find(monsterUniqueId) === !!refusal)).toBe(
      true,
    );
    // Holds in one direction only: a request may also be refused for other reasons.
    if (keepsSomebody) expect(refusal).toBeDefined();
    if (refusal) continue;
    done[name]++;
  }
  // Without this, the test could pass although nearly all attempts were skipped or refused.
  for (const times of Object.values(done)) expect(times).toBeGreaterThan(50);
});
