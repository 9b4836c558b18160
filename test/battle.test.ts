/*
 * Plays campaign battles through a headless client and compares what the screens, the models and
 * the cache show afterwards. All tests share one client and depend on their order, since each
 * begins on the screen and stage that the one before it left. The second fights from the stage
 * screen, and the third leaves the formation that the second opened and loses against the stage it
 * set.
 */
import { beforeAll, expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { List } from '#platform/ui/list';
import { findObject, readAll } from './flows/in-page';
import { endKey } from './headless/battle-keys';
import { Client } from './headless/client';
import { isOpen } from './headless/open';

let client: Client;

/** Starts a campaign battle with the current team and ends it early. */
async function fight(): Promise<void> {
  await client.tap('StageBottom.btn_challenge');
  await client.tap('HeroFormation.btn_fight');
  await client.tap(endKey);
}

// Ends on the screen whose challenge button `fight` taps first.
beforeAll(async () => {
  client = await Client.startInCity();
  await client.tap('MainUIBottom.btn_war');
});

it('a campaign battle goes from the formation to the reward and on to the next stage', async () => {
  const { ModelStage } = DI.ModelMgr;
  const first = ModelStage.getBattleStageId()!;
  // Takes the plain numbers before the battle, so a later update of the cached player can't change
  // them.
  const { level, levelExp } = DI.CacheMgr.getCmdPlayer()!;
  await fight();
  await client.reads('战斗胜利');
  const player = DI.CacheMgr.getCmdPlayer()!;
  // Weighs a level as a million points, so a level-up counts as progress even if `levelExp` drops:
  // level 3 with 900 gives 3,000,900, level 4 with 10 gives 4,000,010.
  expect(player.level * 1e6 + player.levelExp).toBeGreaterThan(level * 1e6 + levelExp);
  expect(ModelStage.getCurrentStageRefId()).toBe(first);

  await client.tap('BattleStageWin.btn_next');
  await client.tap(endKey);
  await client.reads('战斗胜利');
  await client.tap('BattleStageWin.btn_confirm');
  expect(ModelStage.getCurrentStageRefId()).toBe(ModelStage.getStageMainRefIdWithIndex(1));
});

it('a defeat links to the screens that strengthen heroes', async () => {
  const { ModelStage } = DI.ModelMgr;
  const [player] = client.world.allPlayers();
  const tooStrong = ModelStage.getStageMainRefIdWithIndex(59)!;
  // Changes the record in the simulated world, not in the client. The flush and the wait below let
  // the client's model catch up before the battle starts.
  player.records.CmdMainStageVO.get().battleStageId = tooStrong;
  player.role.level = 99;
  client.world.flush();
  await client.until(() => ModelStage.getBattleStageId() === tooStrong, 'a stage that is too strong');
  await fight();
  await client.sees('BattleFail.btn_strong');
  const ways = findObject('BattleFail.list_way') as List;
  // Touches the third entry, at a point inside it converted to stage coordinates, which the hit
  // test works with.
  client.touch(ways.children[2].localToGlobal(50, 50));
  await client.sees('HeroFormation.btn_save');
  expect(isOpen('BattleFail')).toBe(false);
});

it('a battle that the player leaves continues and reports its result on any screen', async () => {
  await client.tap('HeroFormation.btn_back');
  await client.tap('StageBottom.btn_challenge');
  await client.tap('HeroFormation.btn_fight');
  // Only waits for the key. Tapping it, as `fight` does, would end the battle that has to go on
  // here.
  await client.sees(endKey);
  // Tips of the formation screen don't stay on the battlefield.
  expect(readAll()).not.toContain('保存成功');
  DI.DIEvent.dispatchEvent(DIEventType.OPEN_FIRST_LAYER);
  await client.until(() => !isOpen('SceneBattleNew'), 'the way out');
  const [battle] = DI.CacheMgr.getTlCmdBattleReportVO();
  // Proves that the battle was still running once its screen had closed. The same comparison after
  // the defeat appears shows that the result waited for the end time.
  expect(DI.ModelMgr.ModelTime.millisecondServerTime).toBeLessThan(battle.battleEndTime);
  await client.reads('战斗失败');
  expect(DI.ModelMgr.ModelTime.millisecondServerTime).toBeGreaterThan(battle.battleEndTime);
});
