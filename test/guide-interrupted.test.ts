import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { Client } from './headless/client';
import { followGuide } from './headless/follow-guide';

/** Leaves the game and comes back, as after a reload. */
async function comeBack(client: Client): Promise<void> {
  void DI.GameStateMgr.switchToLoginByMyself();
  await client.sees('LoginAccount.btn_login');
  await client.logIn();
  await client.pass(400);
  await client.tap('Login.btn_login');
}

it('takes the player up where he was after every second step, and after a lost connection', {
  timeout: 120_000,
}, async () => {
  const client = await Client.start('summon', 'task', 'mail', 'sign-in-act');
  await Promise.all([
    import('#features/summon/index'),
    import('#features/task/index'),
    import('#features/signInAct/index'),
  ]);
  client.isGuided = true;
  await client.register();
  await client.tap('Login.btn_login');
  await client.tap('GuideStart.按钮_出战');
  await client.sees('GuideDialog');
  await comeBack(client);
  await followGuide(client, async steps => {
    if (steps % 2 === 0) await comeBack(client);
    else if (steps % 5 === 0) client.loseConnection();
  });
  expect(DI.ModelMgr.ModelStage.getStageById()).toBe(1);
  const waiting = ['RDTaskDaily', 'RDMail0', 'RDSignInAct'] as const;
  expect(waiting.filter(name => DI.ModelMgr.ModelRedDot.getIsActive([RedDotType[name]]))).toEqual([]);
});
