/*
 * Checks the screens that follow an upgrade, in a local game that both cases share. The first case
 * opens the star screen directly, while the second sends a real rank upgrade and follows the
 * screens that result from it.
 */
import { beforeAll, expect, test } from 'vitest';
import { DI } from '#app/controller/di';
import { Item } from '#app/enum/goods';
import { ModelHero } from '#app/game/hero/model-hero';
import { screensSettled, tap } from '#test/headless/screens';
import { LocalGame } from '#test/net/local-game';

let game: LocalGame;

beforeAll(async () => {
  game = await LocalGame.enter();
  await import('./index');
});

test('a hero with a new star is shown in his skin', async () => {
  const [hero] = game.player.records.CmdMonsterVO.all();
  // Loaded by hand, because the test reads the rows before it opens a screen that lists this
  // table.
  await DI.Ref.preload('skinRef');
  const [skin] = DI.Ref.RefMgrskinRef.getRefAll().filter(({ bustUrl }) => bustUrl);
  const { UpStarStarUpTip } = (await DI.CtrlMgr.getCtrlUpStar())!;
  // A copy with another skin, so the player's own record stays unchanged.
  await UpStarStarUpTip.load({ ...hero, skinRefId: skin.refId });
  await screensSettled();
  const { com } = UpStarStarUpTip.ui!;
  // The second card is made from a copy with one more star, which must not lose the skin.
  expect(com.tm('com_hero1.icon').icon).toContain(skin.bustUrl);
  await tap(com);
});

test('a rank upgrade shows the hero, then his new skill', async () => {
  const [{ monsterUniqueId }] = game.player.records.CmdMonsterVO.all();
  game.change(player => {
    player.records.CmdMonsterVO.get(monsterUniqueId).level = 20;
    player.gain({ refId: Item.ascensionPill, number: 1000 });
  });
  // The test never loads the rank screen itself; it opens as a result of this request.
  await ModelHero.instance.cmdMonsterCasteUpReqMsg(monsterUniqueId);
  const { UpStarCasteUpTip, UpStarGetNewSkillTip } = (await DI.CtrlMgr.getCtrlUpStar())!;
  await screensSettled();
  const { com } = UpStarCasteUpTip.ui!;
  const [before, after] = ['lb_value_last', 'lb_grow_up'].map(name =>
    Number(com.tm2(`com_power.${name}`).text),
  );
  // Read after the upgrade. The screen computes its new power from the old record and one more
  // rank, and this must equal the power in the updated record.
  const { configInfo } = game.player.records.CmdMonsterVO.get(monsterUniqueId);
  expect([after > before, after]).toEqual([true, configInfo!.monsterPower]);
  await tap(com);
  // One tap closes the rank screen and opens the skill screen, since this upgrade changes a skill.
  expect([UpStarCasteUpTip.isLoad, UpStarGetNewSkillTip.isLoad]).toEqual([false, true]);
  await tap(UpStarGetNewSkillTip.ui!.com);
  expect(UpStarGetNewSkillTip.isLoad).toBe(false);
});
