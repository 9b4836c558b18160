/*
 * Skips the guide twice in the headless client: first while somebody speaks in the opening battle,
 * then for good while the adviser speaks. Afterwards ordinary buttons must work again.
 */
import { expect, it } from 'vitest';
import { DI } from '#app/controller/di';
import { findPlace } from './flows/in-page';
import { Client } from './headless/client';
import { middleOf } from './headless/display';

it('the guide can be skipped, also during a dialogue', async () => {
  const client = await Client.start();
  const tapAbove = async (name: string) => {
    // Searches the guide's own layers by name, not the screens below them. Hidden objects don't
    // count, so `until` goes on until a visible one appears.
    const find = () => DI.guideRoot?.children.map(layer => layer.find(name)).find(key => key?.shown);
    const key = await client.until(find, name);
    client.touch(middleOf(key));
    await client.pass(1000);
  };
  const isTalking = () => !!findPlace('GuideDialog');
  client.isGuided = true;
  await client.register();
  await client.tap('Login.btn_login');
  await client.tap('GuideStart.按钮_出战');
  await client.until(isTalking, 'somebody who speaks in the first battle');
  await tapAbove('按钮_跳过');
  await client.tap('Regist.按钮_开始游戏');
  await client.tap('GuideDialog');
  await client.tap('GuideDialog');

  // Both conditions are needed: a dialogue alone doesn't show that the guide is running.
  await client.until(() => DI.CtrlMgr.CtrlGuide.isGuideRunning() && isTalking(), 'the adviser');
  await tapAbove('按钮_跳过');
  // The second skip has to be confirmed, unlike the one in the battle.
  await tapAbove('组件_跳过提示.按钮_确定');
  expect([isTalking(), DI.CtrlMgr.CtrlGuide.isFinishAll()]).toEqual([false, true]);
  await client.tap('MainUITop.角色资源栏.btn_role');
  await client.sees('PlayerMain.按钮_设置');
});
