/*
 * Plays through the life of a badge on the real screens, against a local game in place of the
 * server. Each test starts from a fresh game with heroes of nine stars, sets up badges with `give`
 * and `grow`, then taps buttons and compares screens with the server's records. Some steps call
 * the model directly, where the screen isn't the point.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { CtrlHero } from '#app/game/hero/ctrl-hero';
import { MonsterVO } from '#app/game/hero/monster-vo';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdBadgeVO } from '#app/generated/messages';
import { badgeEssence } from '#ref/shared/hero-badge-goods';
import { clock } from '#test/headless/clock';
import { agree, isOpen, rowsOf, screen } from '#test/headless/open';
import { screensSettled, tapAndWait as tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';
import { trainHeroes } from '#test/net/strengthen';

const [tiger, wall, wind] = [1_700_001, 1_700_002, 1_700_003];

let game: LocalGame;

beforeEach(async () => {
  game = await LocalGame.enter({ features: ['hero-badge'] });
  // Loading the module registers the controller, so this comes after the game was entered.
  await import('./index');
  game.change(player => {
    player.role.level = 52;
    trainHeroes(player, { star: 9 });
  });
});

const give = (refId: number, number = 1) => game.gain({ refId, number });
/**
 * Changes the server's record without any cost, to skip upgrades that a test isn't about.
 */
const grow = (refId: number, growth: Partial<CmdBadgeVO>) =>
  game.change(({ records }) => Object.assign(records.CmdBadgeVO.get(refId), growth));
const badge = (refId: number) => game.player.records.CmdBadgeVO.get(refId);
const hero = (at = 0) => DI.CacheMgr.getTlCmdHero()[at];
const choices = () => rowsOf(screen('HeroBadgeList'));

/**
 * Taps the badge slot on the hero's screen. Which screen follows depends on the hero: the list
 * without a badge, the upgrade screen with one, or just a tip below nine stars.
 */
async function openSlot(at = 0): Promise<void> {
  CtrlHero.instance.heroInfo.load({ vo: hero(at), list: true });
  await screensSettled();
  await tap(CtrlHero.instance.heroInfo.ui!.com.tm2('徽章.btn_badge'));
}

test('a hero can put on a badge, take one from another hero, and take it off again', async () => {
  give(tiger);
  give(wall);
  await DI.ModelMgr.ModelHeroBadge.reqBadgePutOn(wall, hero(1).monsterUniqueId);
  grow(tiger, { level: 3 });
  expect(DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDHeroBadge)!.getNumber()).toBe(1);
  await openSlot();
  // The first badge has level 1 and the second level 3, so this order shows that worn badges
  // precede free ones.
  expect(choices().map(row => [row.tm('text_badge').text, row.tmc('装备中').selectedPage])).toEqual([
    ['铁壁徽章', '是'],
    ['虎贲徽章', '否'],
  ]);
  const power = hero().configInfo!.monsterPower;
  // Strips everything but digits, so that the gain promised by the row can be compared with the
  // real change in power below.
  const gain = Number(choices()[0].tm('lb_gain').text.replace(/\D/g, ''));
  await tap(choices()[0].tm('btn_otherApparel'));
  expect([isOpen('HeroBadgeList'), hero().badge?.badgeRefId, hero(1).badge]).toEqual([false, wall, null]);
  expect(hero().configInfo!.monsterPower - power).toBe(gain);
  // The client's own calculation has to match the power in the hero's record.
  expect(MonsterVO.of(hero()).getFightValue()).toBe(hero().configInfo!.monsterPower);

  await openSlot();
  await tap(screen('HeroBadgeMain').tm('btn_change'));
  await tap(choices()[1].tm('btn_apparel'));
  // Changing badges frees the old one: its wearer's id goes back to 0.
  expect([screen('HeroBadgeMain').tm('text_badge').text, badge(wall).monsterUniqueId]).toEqual([
    '虎贲徽章',
    0,
  ]);
  await tap(screen('HeroBadgeMain').tm('btn_off'));
  expect([isOpen('HeroBadgeMain'), hero().badge, hero().configInfo!.monsterPower]).toEqual([
    false,
    null,
    power,
  ]);

  await openSlot();
  // Pretends that the jump worked, because the list closes just in that case.
  vi.spyOn(DI.ModelMgr.ModelTask, 'openFuncByJumpId').mockResolvedValueOnce(true);
  await tap(screen('HeroBadgeList').tm('btn_goto'));
  expect(isOpen('HeroBadgeList'), 'it would lie over the map where badges are won').toBe(false);
});

test('a badge is upgraded by levels and ranks, and a reset refunds everything', async () => {
  give(tiger);
  await DI.ModelMgr.ModelHeroBadge.reqBadgePutOn(tiger, hero().monsterUniqueId);
  grow(tiger, { level: 9 });
  await openSlot();
  const page = screen('HeroBadgeMain');
  // The bag has no essence yet, so this tap must end in a tip and leave the level at 9.
  await tap(page.tm('btn_up'));
  expect([game.tips.at(-1), badge(tiger).level]).toEqual(['徽章精华不足', 9]);
  give(badgeEssence, 1000);
  give(Currency.gold, 10_000_000);
  await tap(page.tm('btn_up'));
  // Level 10 is the highest of rank 1, so the button now offers a rank.
  expect([badge(tiger).level, page.tm('btn_up').text]).toEqual([10, '进阶']);
  // The first tap raises the rank to 2 and keeps level 10, the second leads to level 11.
  await tap(page.tm('btn_up'));
  await tap(page.tm('btn_up'));
  expect([badge(tiger), hero().badge]).toEqual([
    expect.objectContaining({ level: 11, rank: 2 }),
    expect.objectContaining({ level: 11, rank: 2 }),
  ]);

  await tap(page.tm('btn_reset'));
  await agree();
  await clock.pass(60);
  // The test has set the first nine levels for free, but the reset refunds them, too.
  const given = [2, 3, 4, 5, 6, 7, 8, 9].reduce((sum, level) => sum + level + 2, 0);
  // The levels 2 to 9 cost their number plus 2 each, 60 in all. What was paid for later steps
  // comes back as well, which makes 1060.
  expect([game.player.count(badgeEssence), badge(tiger).level]).toEqual([1000 + given, 1]);
  await tap(page.tm('btn_reset'));
  expect(game.tips.at(-1)).toBe('该徽章无需重置');
  // At the maximum there is no next step, so the red dot stays off although essence is left.
  grow(tiger, { level: 50, rank: 5 });
  expect(DI.ModelMgr.ModelHeroBadge.checkBadgeRedPoint(badge(tiger))).toBe(false);
});

test('only heroes with nine stars can wear badges; a duplicate becomes essence', async () => {
  const { ModelHeroBadge } = DI.ModelMgr;
  expect(ModelHeroBadge.isBadgeApparel(hero())).toBe(false);
  give(wind, 3);
  // One copy stays a badge; the two others turn into 200 essence each.
  expect([game.player.count(wind), game.player.count(badgeEssence)]).toEqual([1, 400]);
  expect(ModelHeroBadge.isBadgeApparel(hero())).toBe(true);
  // Below nine stars even a free badge doesn't count as wearable.
  game.change(({ records }) => (records.CmdMonsterVO.all()[0].star = 8));
  expect(ModelHeroBadge.isBadgeApparel(hero())).toBe(false);
  // The server must refuse as well, not just the screen, so the request is sent without it.
  expect(await ModelHeroBadge.reqBadgePutOn(wind, hero().monsterUniqueId)).toBeUndefined();
  await openSlot();
  expect([isOpen('HeroBadgeList'), game.tips.at(-1)]).toEqual([false, '武将九星开启徽章!']);
});

test('a badge becomes free when the hero who wears it is used up', async () => {
  give(tiger);
  await DI.ModelMgr.ModelHeroBadge.reqBadgePutOn(tiger, hero().monsterUniqueId);
  game.change(player => {
    const [first] = player.records.CmdMonsterVO.all();
    // Runs the rules for heroes that are used up directly, without a feature that consumes one.
    for (const unequip of player.world.rules.unequip) unequip(player, first);
  });
  expect(badge(tiger).monsterUniqueId).toBe(0);
});
