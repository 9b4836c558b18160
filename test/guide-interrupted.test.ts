/*
 * Follows the guide in the headless client while disturbing it again and again: by logging out and
 * in, by closing the connection and by one battle that can't be won. At the end, the guide must
 * have reached the same result as without interruptions.
 */
import { expect, it, vi } from 'vitest';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { HeroId } from '#app/enum/hero-id';
import { UIMgr, UIMgrEventType } from '#framework/ui/ui-mgr';
import { armyOf } from '#sandbox/battle/armies';
import type { Client } from './headless/client';
import { followGuide, startGuided, unclaimedGifts } from './headless/follow-guide';

/** Logs out and in again, as after a reload. */
async function comeBack(client: Client): Promise<void> {
  // Not awaited, because the login button on the next line shows when the switch is done.
  void DI.GameStateMgr.switchToLoginByMyself();
  await client.sees('LoginAccount.btn_login');
  await client.logIn();
  await client.pass(400);
  await client.tap('Login.btn_login');
}

it('resumes after leaving at every second step, after a lost connection and after a lost battle', async () => {
  const client = await startGuided();
  await client.tap('GuideStart.按钮_出战');
  await client.sees('GuideDialog');
  await comeBack(client);
  // The first enemy is too strong.
  const campaign = client.world.rules.battles[enumBattleType.stage]!;
  campaign.enemies = () => armyOf([HeroId.luBu, HeroId.dongZhuo], { level: 100 });
  // Removes the strong enemies at the first defeat, so that the guide can win the next attempt.
  const lost = vi.fn(() => {
    campaign.enemies = undefined;
  });
  UIMgr.instance.setEvent(UIMgrEventType.onLoad, client, ({ className }) => {
    if (className === 'BattleFail') lost();
  });
  await followGuide(client, async steps => {
    // Even steps log in again, so the connection is lost only at odd multiples of five: 5, 15, 25.
    // Step 10 counts as even.
    if (steps % 2 === 0) await comeBack(client);
    else if (steps % 5 === 0) client.loseConnection();
  });
  expect(DI.ModelMgr.ModelStage.getStageById()).toBe(1);
  expect(lost).toHaveBeenCalledOnce();
  expect(unclaimedGifts()).toEqual([]);
});
